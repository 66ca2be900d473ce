const en = {
  welcome: 'Welcome',
  personal: 'Personal',
  business: 'Business',
  menuHomeBooking: 'Home / New Booking',
};

type Texts = Record<keyof typeof en, string>;

const id: Texts = {
  welcome: 'Selamat datang',
  personal: 'Pribadi',
  business: 'Bisnis',
  menuHomeBooking: 'Beranda / Pesanan Baru',
};

const th: Texts = {
  welcome: 'ยินดีต้อนรับ',
  personal: 'ส่วนตัว',
  business: 'ธุรกิจ',
  menuHomeBooking: 'หน้าหลัก / จองใหม่',
};

export const lang = { en, id, th };
export type PortalTextKey = keyof Texts;
