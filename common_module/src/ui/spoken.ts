/*
 * Looks up fixed words for screen readers in the app's current language. `markInvalid` uses the
 * same lookup to build the props of a wrong text field. The words sit in the code and need no
 * loaded translations.
 */
import { i18nInstance } from '@common/i18n/translate';

/** What a screen reader says of the kit's controls that show no text. */
const WORDS = {
  back: { en: 'Back', th: 'ย้อนกลับ', id: 'Kembali' },
  close: { en: 'Close', th: 'ปิด', id: 'Tutup' },
  clear: { en: 'Clear', th: 'ล้าง', id: 'Hapus' },
  menu: { en: 'Menu', th: 'เมนู', id: 'Menu' },
  photo: { en: 'Photo', th: 'รูปภาพ', id: 'Foto' },
  loading: { en: 'Loading', th: 'กำลังโหลด', id: 'Memuat' },
  previousMonth: { en: 'Previous month', th: 'เดือนก่อนหน้า', id: 'Bulan sebelumnya' },
  decrease: { en: 'Decrease', th: 'ลด', id: 'Kurangi' },
  increase: { en: 'Increase', th: 'เพิ่ม', id: 'Tambah' },
  moreInformation: {
    en: 'More information',
    th: 'ข้อมูลเพิ่มเติม',
    id: 'Informasi selengkapnya',
  },
  moveUp: { en: 'Move up', th: 'เลื่อนขึ้น', id: 'Pindah ke atas' },
  moveDown: { en: 'Move down', th: 'เลื่อนลง', id: 'Pindah ke bawah' },
  noSignal: { en: 'No signal', th: 'ไม่มีสัญญาณ', id: 'Tidak ada sinyal' },
  truck: { en: 'Truck', th: 'รถบรรทุก', id: 'Truk' },
  customerService: { en: 'Customer service', th: 'ฝ่ายบริการลูกค้า', id: 'Layanan pelanggan' },
  download: { en: 'Download', th: 'ดาวน์โหลด', id: 'Unduh' },
  copy: { en: 'Copy', th: 'คัดลอก', id: 'Salin' },
  showPassword: { en: 'Show password', th: 'แสดงรหัสผ่าน', id: 'Tampilkan kata sandi' },
  needsAttention: { en: 'Please check this', th: 'โปรดตรวจสอบ', id: 'Mohon diperiksa' },
  nextMonth: { en: 'Next month', th: 'เดือนถัดไป', id: 'Bulan berikutnya' },
};

/**
 * The language is read at each call, so words asked for after a switch come in the new one. Keep
 * no result in a constant, or it stays in the old language.
 */
export const spoken = (word: keyof typeof WORDS) => {
  // Cuts a regional code to its first two letters, so "en-id" becomes "en". As long as no language
  // is set, English is used.
  const language = (i18nInstance.language ?? 'en').slice(0, 2);
  // The cast only satisfies the compiler; the language may be one without words, such as "fr", and
  // then the English word is returned.
  return WORDS[word][language as 'en'] ?? WORDS[word].en;
};

/** For a text field that is marked as wrong. Phones know no `aria-invalid`, and read the hint. */
export const markInvalid = (isInvalid = false) => ({
  'aria-invalid': isInvalid,
  accessibilityHint: isInvalid ? spoken('needsAttention') : undefined,
});
