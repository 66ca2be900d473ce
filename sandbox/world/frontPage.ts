/**
 * Composes the front page's launch value in the customer's language: a row of services and a list
 * of news. frontPageFor builds each entry from a name, and that one name finds the words, the
 * picture and the suffix of the tracking event, so renaming an entry changes all three. wordsOf
 * looks up the title and the line below it, and falls back to English. Nothing is kept between
 * calls.
 */
type Words = Record<'en' | 'id' | 'th', string[]>;

/** A title, then the line below it. */
const WORDS = {
  services: { en: ['Main services'], id: ['Layanan Utama'], th: ['บริการหลัก'] },
  news: { en: ["What's New"], id: ['Apa yang baru'], th: ['มีอะไรใหม่'] },
  new: { en: ['New'], id: ['Baru'], th: ['ใหม่'] },
  truck: {
    en: ['Book Vehicle', 'A van or truck, for a route or a day'],
    id: ['Pesan Kendaraan', 'Van atau truk, per rute atau seharian'],
    th: ['จองรถ', 'รถตู้หรือรถบรรทุก รายเที่ยวหรือทั้งวัน'],
  },
  parcels: {
    en: ['Send Load', 'Share a truck, pay for your space only'],
    id: ['Kirim Muatan', 'Berbagi truk, bayar sesuai ruang'],
    th: ['ส่งสินค้า', 'แชร์รถ จ่ายเฉพาะพื้นที่ที่ใช้'],
  },
  ship: {
    en: ['Ship LCL', 'Sea freight from island to island'],
    id: ['Kirim LCL', 'Kargo laut dari pulau ke pulau'],
    th: ['ส่งทางเรือ', 'ขนส่งทางทะเลข้ามเกาะ'],
  },
  shop: {
    en: ['For Business', 'One account, one monthly invoice'],
    id: ['Untuk Bisnis', 'Satu akun, satu tagihan bulanan'],
    th: ['สำหรับธุรกิจ', 'บัญชีเดียว วางบิลรายเดือน'],
  },
  coast: {
    en: ['Now by sea, too', 'From one crate, door to door'],
    id: ['Kini lewat laut', 'Mulai satu peti, pintu ke pintu'],
    th: ['ส่งทางทะเลได้แล้ว', 'เริ่มเพียงหนึ่งลัง ส่งถึงที่'],
  },
  savings: {
    en: ['Saver or Standard?', 'Wait a little longer, and pay less.'],
    id: ['Hemat atau Standar?', 'Tunggu sedikit lebih lama, bayar lebih murah.'],
    th: ['ประหยัดหรือมาตรฐาน?', 'รอนานขึ้นอีกนิด จ่ายน้อยลง'],
  },
  route: {
    en: ['Up to 15 stops', 'One booking, and we find the shortest way.'],
    id: ['Hingga 15 tujuan', 'Satu pesanan, kami cari rute terpendek.'],
    th: ['ส่งได้ถึง 15 จุด', 'จองครั้งเดียว เราหาเส้นทางที่สั้นที่สุดให้'],
  },
  driver: {
    en: ['Drivers you know', 'Your favourites are asked first.'],
    id: ['Pengemudi andalan', 'Favorit Anda ditawari lebih dulu.'],
    th: ['คนขับที่คุ้นเคย', 'คนโปรดของคุณได้รับงานก่อน'],
  },
  night: {
    en: ['Day and night', 'We keep moving'],
    id: ['Siang malam', 'Kami terus jalan'],
    th: ['ทั้งวันทั้งคืน', 'เราพร้อมส่งเสมอ'],
  },
} satisfies Record<string, Words>;

/**
 * Also gives the headings of the sections, which have a title alone.
 */
export const wordsOf = (name: keyof typeof WORDS, language = 'en') => {
  const words: Words = WORDS[name];
  // The language has to match a key exactly: 'th' finds Thai, 'th-TH' gets English. A row with one
  // text, such as 'news', leaves the content empty rather than undefined.
  const [title = '', content = ''] = words[language as keyof Words] ?? words.en;
  return { title, content };
};

/** The host's launch value `front_page`. Its pictures and pages stand at `address`. */
export const frontPageFor = (language: string, address: string) => {
  // Joined as they are, so an address must come without a slash at its end.
  const page = (name: string) => `${address}/pictures/pages/notes/${name}`;
  // The picture gets the language as it was passed, even where the words fell back to English. An
  // entry named 'coast' is tracked as 'front_page_coast'. The url may be empty, as for truck,
  // parcels and ship, which carry a data_type instead.
  const entry = (name: keyof typeof WORDS, url: string, moe_event: string) => ({
    ...wordsOf(name, language),
    image: `${address}/pictures/front-page/${name}.svg?lang=${language}`,
    url,
    moe_event,
    appsflyer_event: `front_page_${name}`,
  });
  // The bodies are arrays, so their order is part of the value. Entries are spread first and then
  // given what sets them apart: a data_type for services, an image_position for most of the news.
  return {
    main_services: {
      name: wordsOf('services', language).title,
      show: true,
      body: [
        { ...entry('truck', '', 'Select FTL On Front Page'), data_type: 'FTL' },
        { ...entry('parcels', '', 'Select LTL On Front Page'), data_type: 'RAZ' },
        {
          ...entry('ship', '', 'Select LCL On Front Page'),
          data_type: 'LCL',
          label: wordsOf('new', language).title,
        },
        { ...entry('shop', page('business'), 'Select Business On Front Page'), data_type: 'URL' },
      ],
    },
    what_new: {
      name: wordsOf('news', language).title,
      show: true,
      body: [
        entry('coast', 'karvellon-user://bookings/new?lcl=true', 'Select On LCL Service Banner'),
        {
          ...entry('savings', page('saver'), 'Select on Saver vs Standard Banner'),
          image_position: 'top',
        },
        {
          ...entry('route', 'karvellon-user://bookings/new', 'Select On Stops Banner'),
          image_position: 'bottom',
        },
        { ...entry('driver', page('drivers'), 'Select On Drivers Banner'), image_position: 'top' },
        { ...entry('night', '', 'Select On Night Banner'), image_position: 'image_only' },
      ],
    },
  };
};
