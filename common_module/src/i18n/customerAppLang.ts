/**
 * Holds the texts of the application shell in three languages, as flat tables with the same keys.
 * The English table sets the shape: the other two are typed as `typeof en`, so a key that is
 * added, dropped or misspelt in one language alone fails to compile. A new text therefore starts
 * here and needs its translations in the same change.
 */
const en = {
  textChat: 'Chat',
  textCall: 'Call',
  textContactSupportDescription: 'Our CS is open 24x7 including weekends and all holidays.',
  textContactSupportDescriptionTH:
    'Our CS is open 07:00 – 22:00 including weekends and all holidays.',
  textContactSupportTitle: 'Contact Support',
  textUnreadableAnswer: "We couldn't read our service's answer. Please try again.",
  textUnknownOutcome: "We couldn't hear whether that worked. Please check before you try again.",
  textEarlierOneIsDone:
    'What you asked for before has been done after all. Please look at it before you try again.',
};

/**
 * Both support descriptions give the hours 07:00–22:00 in this table, whereas the English pair
 * differs: 24x7 in the one, 07:00–22:00 in the other. A change of hours must touch both keys.
 */
const th: typeof en = {
  textChat: 'ไลฟ์แชท',
  textCall: 'โทรออก',
  textContactSupportDescription:
    'ฝ่ายบริการลูกค้าพร้อมให้ความช่วยเหลือทุกวัน ระหว่างเวลา 07:00–22:00 น. ไม่มีวันหยุด',
  textContactSupportDescriptionTH:
    'ฝ่ายบริการลูกค้าพร้อมให้ความช่วยเหลือทุกวัน ระหว่างเวลา 07:00–22:00 น. ไม่มีวันหยุด',
  textContactSupportTitle: 'ติดต่อฝ่ายบริการลูกค้า',
  textUnreadableAnswer: 'เราอ่านคำตอบจากระบบไม่ได้ กรุณาลองอีกครั้ง',
  textUnknownOutcome: 'เราไม่ทราบว่าสำเร็จแล้วหรือไม่ กรุณาตรวจสอบก่อนลองอีกครั้ง',
  textEarlierOneIsDone: 'รายการที่คุณสั่งก่อนหน้านี้สำเร็จแล้ว กรุณาตรวจสอบก่อนลองอีกครั้ง',
};

const id: typeof en = {
  textChat: 'Chat',
  textCall: 'Telepon',
  textContactSupportDescription:
    'CS kami beroperasi 24x7 termasuk akhir pekan dan semua hari libur.',
  textContactSupportDescriptionTH:
    'Our CS is open 07:00 – 22:00 including weekends and all holidays.',
  textContactSupportTitle: 'Kontak Layanan',
  textUnreadableAnswer: 'Jawaban layanan kami tidak terbaca. Silakan coba lagi.',
  textUnknownOutcome:
    'Kami tidak mendapat kabar apakah itu berhasil. Periksa dulu sebelum mencoba lagi.',
  textEarlierOneIsDone:
    'Permintaan Anda sebelumnya ternyata sudah berhasil. Periksa dulu sebelum mencoba lagi.',
};

/** The texts of the application shell itself. */
export const customerAppLang = { en, th, id };
