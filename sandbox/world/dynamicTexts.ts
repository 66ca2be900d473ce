/** Texts that the office writes, and that the app shows as they come. */
const TEXTS = {
  en: {
    service_notes_fpr:
      'The price of this route is fixed. Tolls, parking and waiting time are included.',
    show_map: 'See your stops and the way between them on a map.',
    return_discount: 'The driver goes back to the pickup. The last step shows the discount.',
    optimize_route: 'Puts your stops into the order with the shortest way.',
    show_more_text: 'Document return, badges, reimbursements, notes and attachments',
    platform_fee: 'This fee keeps the service running, and pays for its support.',
  },
  id: {
    service_notes_fpr: 'Harga rute ini tetap. Tol, parkir, dan waktu tunggu sudah termasuk.',
    show_map: 'Lihat semua tujuan dan rutenya di peta.',
    return_discount:
      'Pengemudi kembali ke lokasi penjemputan. Diskon ditampilkan di langkah terakhir.',
    optimize_route: 'Mengurutkan tujuan Anda agar rutenya paling pendek.',
    show_more_text: 'Pengembalian dokumen, lencana, penggantian biaya, catatan, dan lampiran',
    platform_fee: 'Biaya ini menjaga layanan dan dukungan tetap berjalan.',
  },
  th: {
    service_notes_fpr: 'เส้นทางนี้ราคาคงที่ รวมค่าทางด่วน ค่าที่จอดรถ และเวลารอแล้ว',
    show_map: 'ดูจุดหมายและเส้นทางทั้งหมดบนแผนที่',
    return_discount: 'คนขับกลับไปยังจุดรับสินค้า ส่วนลดจะแสดงในขั้นตอนสุดท้าย',
    optimize_route: 'จัดลำดับจุดหมายให้เส้นทางสั้นที่สุด',
    show_more_text: 'ส่งเอกสารคืน ป้าย ค่าใช้จ่ายที่เบิกคืน หมายเหตุ และไฟล์แนบ',
    platform_fee: 'ค่าธรรมเนียมนี้ใช้ดูแลระบบและฝ่ายบริการลูกค้า',
  },
};

/**
 * Gives the texts by name, in English when no language is named.
 */
export const dynamicTexts = (language = 'en') => {
  // The first two letters decide, so 'th-TH' finds the Thai texts, while 'fr' finds none and gets
  // the English ones. Case matters: the keys are lower case, and 'TH' falls back to English too.
  const texts = TEXTS[language.slice(0, 2) as keyof typeof TEXTS] ?? TEXTS.en;
  // Wraps each text in an object of its own, so that show_map becomes { text: '...' }. The
  // wrappers are new on each call, and a caller can change them without touching the shared table.
  return Object.fromEntries(Object.entries(texts).map(([name, text]) => [name, { text }]));
};
