/*
 * Holds the Thai texts of the portal, checked by the compiler against the English table. The
 * import is for types only, so loading this table doesn't load the English one with it. `English`
 * names the keys left out here on purpose, and `Omit` takes them out of the shape that `th` must
 * have.
 */
import type { en } from './en';

/** Thai shows these in English. */
type English =
  | 'karvellonForBusiness'
  | 'helpBusinesses'
  | 'awaitingPayment'
  | 'format_short_day'
  | 'format_short_month'
  | 'operator'
  | 'shipID'
  | 'shipName'
  | 'depot';

/**
 * A key added to the English table fails the type check here until it's translated or listed in
 * `English`. The reverse holds too: a key that the English table lacks, or one that is listed in
 * `English`, is rejected as an excess property. To translate a listed key, take it off that list
 * and add its text in the same change. Parts in double braces, such as `{{number}}` and
 * `{{version}}`, are placeholders: keep their names exactly as they are, though they may stand
 * anywhere in the sentence.
 */
export const th: Omit<typeof en, English> = {
  viewProfile: 'ดูโปรไฟล์',
  personal: 'ส่วนตัว',
  business: 'ธุรกิจ',
  login: 'เข้าสู่ระบบ / สมัครสมาชิก',
  welcome: 'ยินดีต้อนรับ',
  menuHomeBooking: 'หน้าหลัก / จองใหม่',
  menuMyBookings: 'การจองของฉัน',
  menuMyLocations: 'สถานที่ของฉัน',
  menuWallet: 'กระเป๋าเงิน',
  menuNotifications: 'การแจ้งเตือน',
  menuDriverPref: 'การตั้งค่าคนขับ',
  menuReferFriends: 'แนะนำเพื่อน',
  menuSettings: 'การตั้งค่า',
  menuAbout: 'เกี่ยวกับ',
  numberOngoing: 'ดำเนินอยู่ {{number}}',
  versionBuild: 'เวอร์ชัน {{version}}',

  creditAvailable: 'เครดิตที่ใช้ได้',
  wallet: 'กระเป๋าเงิน',
  customerSupport: 'ฝ่ายบริการลูกค้า',
  chatNow: 'แชทเลย',
  available247: 'ให้บริการ 24 ชั่วโมงทุกวัน',

  driver: 'คนขับ',
  fleetPartner: 'บริษัทรถร่วม',
  useThisToChatWithTheDispatcherOfTheTruckingCompany: 'แชทกับเจ้าหน้าที่บริษัทรถร่วมที่กดรับการจองของคุณได้ที่นี่',
  booker: 'ผู้จองรถ',
  karvellonSupport: 'ฝ่ายบริการลูกค้า',
  other: 'อื่นๆ',

  recentBooking: 'การจองล่าสุด',
  seeAll: 'ดูทั้งหมด',
  copied: 'คัดลอกแล้ว',
  assigning: 'กำลังหาคนขับ',
  atPickup: 'ถึงจุดรับของแล้ว',
  atDes: 'ถึงจุดส่งแล้ว',
  goingToPickup: 'กำลังไปจุดรับของ',
  goingToDes: 'กำลังไปจุดส่ง',
  goingToDepot: 'กำลังไปท่าเรือต้นทาง',
  atDepot: 'ถึงท่าเรือต้นทาง',
  goodsAcceptance: 'ตรวจรับสินค้า',
  goodsSubmission: 'ส่งมอบสินค้า',
  atSea: 'อยู่ระหว่างเดินเรือ',
  onShip: 'อยู่บนเรือ',
  atDestinationPort: 'ถึงท่าเรือปลายทาง',
  destinationPort: 'Destination Port',
  inlandDelivery: 'จัดส่งทางบก',
  submitting_edits: 'กำลังส่งการแก้ไข',
  canceled: 'ยกเลิกแล้ว',
  confirmed: 'ยืนยันแล้ว',
  locatingTimeout: 'หมดเวลาค้นหาคนขับ',
  watingForCustomer: 'รอลูกค้า',
  inprogress: 'กำลังดำเนินการ',
  undeliverable: 'จัดส่งไม่ได้',
  completed: 'เสร็จสิ้น',
  awaitingReimBursement: 'รอจ่ายคืนคนขับ',
  waitingForPayment: 'รอชำระเงิน',
  stripping: 'นำสินค้าออกจากตู้',
  reachStopBy: 'ถึงจุดสุดท้ายภายใน',
  pickup: 'รับของ',
  pickedUp: 'รับของแล้ว',
  closingTime: 'เวลาปิดรับสินค้า',
  pickupActual: 'รับของ (เวลาจริง)',
  ASAP: 'เร็วที่สุด',
  port: 'ท่าเรือ',
  FR: 'จาก',
  TO: 'ถึง',
  to: 'ถึง',
  groundServices: 'บริการขนส่งทางบก',

  introducingLCL: 'ขอแนะนำบริการ LCL',
  shipLCLOnMajorSea: 'ส่งสินค้าแบบ LCL บนเส้นทางเดินเรือหลัก',
  saverVsStandard: 'แบบประหยัดกับแบบมาตรฐาน',
  saverIsNowAvailable: 'บริการแบบประหยัดพร้อมให้บริการแล้ว',
  whatNew: 'มีอะไรใหม่',
  youHaveNotBooked: 'คุณยังไม่เคยจอง',
  giveUsATry: 'ลองใช้บริการของเรา',
  loadingPort: 'ท่าเรือต้นทาง',
  bookVehicle: 'จองรถ',
  ftlDescription: 'จองรถตามเส้นทางหรือเหมาทั้งวัน',
  sendLoad: 'ส่งสินค้า',
  ltlDescription: 'แชร์รถ จ่ายเฉพาะพื้นที่ที่ใช้',
  shipLCL: 'ส่งทางเรือ LCL',
  lclDescription: 'แชร์ตู้คอนเทนเนอร์ข้ามเกาะ',
  mainServices: 'บริการหลัก',
  new: 'ใหม่',
};
