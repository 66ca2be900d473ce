/*
 * Translates the module's own failure texts for display, with the English sentence as the key. A
 * text found in the table is given in the current language of the module's texts: in Indonesian,
 * "Cannot upload" becomes "Tidak dapat mengunggah". In English, or in any language without a
 * column here, the lookup finds nothing and the sentence is returned unchanged.
 */
import { maritimeI18n } from '../translate';

/**
 * Both languages are required, so an entry that lacks one doesn't compile.
 */
type Words = Record<'th' | 'id', string>;

/** What the module itself says of a failure. It is thrown and recorded in English. */
const FAILURES = {
  'Cannot cancel booking': { th: 'ไม่สามารถยกเลิกการจองได้', id: 'Tidak dapat membatalkan pesanan' },
  'Cannot create booking': { th: 'ไม่สามารถสร้างการจองได้', id: 'Tidak dapat membuat pesanan' },
  'Cannot edit': { th: 'ไม่สามารถแก้ไขได้', id: 'Tidak dapat diubah' },
  'Cannot edit booking': { th: 'ไม่สามารถแก้ไขการจองได้', id: 'Tidak dapat mengubah pesanan' },
  'Cannot fetch extra services': {
    th: 'ไม่สามารถโหลดบริการเสริมได้',
    id: 'Tidak dapat memuat layanan tambahan',
  },
  'Cannot fetch target time': { th: 'ไม่สามารถโหลดราคาได้', id: 'Tidak dapat memuat harga' },
  'Cannot get reasons': { th: 'ไม่สามารถโหลดเหตุผลได้', id: 'Tidak dapat memuat alasan' },
  'Cannot upload': { th: 'ไม่สามารถอัปโหลดได้', id: 'Tidak dapat mengunggah' },
  'Error while login': { th: 'เข้าสู่ระบบไม่สำเร็จ', id: 'Gagal masuk' },
  'Failed to cancel booking': { th: 'ยกเลิกการจองไม่สำเร็จ', id: 'Gagal membatalkan pesanan' },
  'Failed to edit booking': { th: 'แก้ไขการจองไม่สำเร็จ', id: 'Gagal mengubah pesanan' },
  'Failed to get bank list': { th: 'โหลดรายชื่อธนาคารไม่สำเร็จ', id: 'Gagal memuat daftar bank' },
  'Failed to update Going to pickup': {
    th: 'อัปเดตสถานะกำลังไปรับของไม่สำเร็จ',
    id: 'Gagal memperbarui status Menuju Lokasi Jemput',
  },
  'Failed to update driver preference': {
    th: 'อัปเดตคนขับที่ต้องการไม่สำเร็จ',
    id: 'Gagal memperbarui preferensi pengemudi',
  },
  'Failed to update note': { th: 'อัปเดตหมายเหตุไม่สำเร็จ', id: 'Gagal memperbarui catatan' },
  'Failed to update payment method': {
    th: 'อัปเดตวิธีชำระเงินไม่สำเร็จ',
    id: 'Gagal memperbarui metode pembayaran',
  },
  'Invalid list': { th: 'ข้อมูลรายการไม่ถูกต้อง', id: 'Daftar tidak valid' },
} satisfies Record<string, Words>;

/**
 * The exact sentences, which the table keeps as literal keys because it is checked with
 * `satisfies` and not annotated. Rewording a key changes this type and must be matched wherever
 * the sentence is thrown, or its translation is no longer found.
 */
export type OwnFailure = keyof typeof FAILURES;

/**
 * Looks at own keys only, so a service text such as "toString" isn't mistaken for an entry.
 */
const isOwn = (text: string): text is OwnFailure => Object.hasOwn(FAILURES, text);

/** In the customer's language. The words of a service come back as they are. */
export const tellable = (text: string) =>
  (isOwn(text) && FAILURES[text][maritimeI18n.language as keyof Words]) || text;
