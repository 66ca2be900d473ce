/**
 * Holds the module's own texts in English, Indonesian and Thai under the keys en, id and th.
 * months turns a list of names into an object keyed by position from 0, so 'Jan' becomes month_0
 * and 'Dec' month_11. The tables call it while they are being built, so it has to stand before
 * them.
 */
const months = (...names: string[]) =>
  Object.fromEntries(names.map((name, index) => [`month_${index}`, name]));

/**
 * The English table sets the keys for the others. {{value}} is a placeholder and has to be kept as
 * written in a translation; the type check sees plain strings and would not notice its loss.
 * toReceiveImportantUpdates ends in a space, here and in the other tables, so that more text can
 * follow it directly.
 */
const en = {
  bookingCanceled: 'Booking Canceled',
  sorryButYourAssignedDriverCanceled:
    'Sorry but your assigned driver has canceled the booking. Try a new booking without selecting Assign to Driver. We have thousands of drivers ready to accept.',
  bookingCanceledByDriverSorryWeHaveAdd:
    'Booking canceled by driver. Sorry, we have added {{value}} to your wallet which will apply to your next booking. Please book again with a later pickup time.',
  bookingCanceledByDriverPleaseBookAgain:
    'Booking canceled by driver. Please book again with a later pickup time.',
  saveAndClose: 'Save & Close',
  newBooking: 'New Booking',
  toReceiveImportantUpdates: 'To receive important updates, ',
  turnOnNotifications: 'turn on notifications',
  lostNetworkConnection:
    'Unable to connect to the {{value}} network, please check your internet connection or try again in a few minutes',
  settings: 'Settings',
  retry: 'Retry',
  format_short_month: months(
    ...['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec'],
  ),
};

/**
 * A key missing from id or th is a type error. The months are not checked this closely: months
 * returns an object with arbitrary string keys, so a list of eleven names would still compile.
 */
export type VehicleTexts = typeof en;

const id: VehicleTexts = {
  bookingCanceled: 'Pesanan Dibatalkan',
  sorryButYourAssignedDriverCanceled:
    'Maaf, pengemudi pilihan Anda membatalkan pesanan. Coba pesan lagi tanpa memilih pengemudi tertentu. Ribuan pengemudi kami siap menerima.',
  bookingCanceledByDriverSorryWeHaveAdd:
    'Pesanan dibatalkan oleh pengemudi. Maaf, kami telah menambahkan {{value}} ke dompet Anda untuk pesanan berikutnya. Silakan pesan lagi dengan waktu penjemputan yang lebih lambat.',
  bookingCanceledByDriverPleaseBookAgain:
    'Pesanan dibatalkan oleh pengemudi. Silakan pesan lagi dengan waktu penjemputan yang lebih lambat.',
  saveAndClose: 'Simpan & Tutup',
  newBooking: 'Pesanan Baru',
  toReceiveImportantUpdates: 'Untuk dapatkan info penting, ',
  turnOnNotifications: 'aktifkan notifikasi',
  lostNetworkConnection:
    'Tidak dapat terhubung ke jaringan {{value}}, periksa koneksi internet Anda atau coba lagi dalam beberapa menit',
  settings: 'Pengaturan',
  retry: 'Coba Lagi',
  format_short_month: months(
    ...['Jan', 'Feb', 'Mar', 'Apr', 'Mei', 'Jun', 'Jul', 'Agt', 'Sep', 'Okt', 'Nov', 'Des'],
  ),
};

/**
 * The two month spreads join into one list, so the order of the halves matters: 'ก.ค.' comes
 * seventh and gets month_6.
 */
const th: VehicleTexts = {
  bookingCanceled: 'การจองถูกยกเลิก',
  sorryButYourAssignedDriverCanceled:
    'ขออภัย คนขับที่คุณเลือกได้ยกเลิกการจอง กรุณาจองใหม่โดยไม่ต้องเลือกคนขับ เรามีคนขับหลายพันคนพร้อมรับงาน',
  bookingCanceledByDriverSorryWeHaveAdd:
    'คนขับยกเลิกการจอง ขออภัย เราได้เพิ่ม {{value}} ในกระเป๋าเงินของคุณเพื่อใช้กับการจองครั้งถัดไป กรุณาจองใหม่โดยเลือกเวลารับของที่ช้าลง',
  bookingCanceledByDriverPleaseBookAgain: 'คนขับยกเลิกการจอง กรุณาจองใหม่โดยเลือกเวลารับของที่ช้าลง',
  saveAndClose: 'บันทึกและปิด',
  newBooking: 'จองใหม่',
  toReceiveImportantUpdates: 'เพื่อรับข้อมูลข่าวสารอัปเดตที่สำคัญ ',
  turnOnNotifications: 'กรุณาเปิดการแจ้งเตือน',
  lostNetworkConnection:
    'ไม่สามารถเชื่อมต่อเครือข่าย {{value}} ได้ กรุณาตรวจสอบอินเทอร์เน็ตหรือลองใหม่อีกครั้งในอีกสักครู่',
  settings: 'ตั้งค่า',
  retry: 'ลองใหม่',
  format_short_month: months(
    ...['ม.ค.', 'ก.พ.', 'มี.ค.', 'เม.ย.', 'พ.ค.', 'มิ.ย.'],
    ...['ก.ค.', 'ส.ค.', 'ก.ย.', 'ต.ค.', 'พ.ย.', 'ธ.ค.'],
  ),
};

export const lang = { en, id, th };
