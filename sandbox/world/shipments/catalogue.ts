/*
 * Holds the fixed lists that a sea shipment chooses from, with lookups by code or id, and places a
 * container yard next to each port. The bill takes its bank and insurance fees from here, and the
 * voyage its days on land.
 */
import { proofUrl } from '../booking/facts';
import type { Port } from '../seaFreight';

/**
 * Ids follow the order of the rows, so a new unit belongs at the end. The default unit '1' in
 * SEA_SETTINGS is the box, with the icon '/pictures/shipments/units/box.svg'.
 */
export const PACKAGE_UNITS = [
  ['Box', 'Kardus'],
  ['Pallet', 'Palet'],
  ['Crate', 'Peti'],
  ['Sack', 'Karung'],
  ['Drum', 'Drum'],
  ['Roll', 'Gulungan'],
].map(([adminDescription = '', description = ''], index) => ({
  id: index + 1,
  description,
  adminDescription,
  iconUrl: `/pictures/shipments/units/${adminDescription.toLowerCase()}.svg`,
}));

export const COMMODITIES = [
  'General Cargo (Barang Umum)',
  'Building Materials (Bahan Bangunan)',
  'Electronics (Elektronik)',
  'Furniture (Mebel)',
  'Household Goods (Peralatan Rumah Tangga)',
  'Packaged Food and Drinks (Makanan dan Minuman Kemasan)',
  'Paper and Stationery (Kertas dan Alat Tulis)',
  'Spare Parts (Suku Cadang)',
  'Textiles (Tekstil)',
].map((aliasName, index) => ({ id: index + 1, aliasName, commodity: aliasName }));

export const BANKS = [
  { bankCode: 'SMD', bankName: 'Bank Samudra', fee: 4000 },
  { bankCode: 'NSA', bankName: 'Bank Nusa Abadi', fee: 4500 },
  { bankCode: 'KTL', bankName: 'Bank Khatulistiwa', fee: 0 },
].map((bank) => ({ ...bank, logoURL: proofUrl('bank', 0, bank.bankCode) }));

/**
 * An order without a bank has a null code, which finds nothing, and billOf then counts a fee of 0.
 */
export const bankOf = (code: unknown) => BANKS.find(({ bankCode }) => bankCode === code);

export const INSURANCES = [
  { id: 1, coverage: 'Rp 10.000.000', fee: 0 },
  { id: 2, coverage: 'Rp 50.000.000', fee: 35_000 },
  { id: 3, coverage: 'Rp 250.000.000', fee: 150_000 },
];

/**
 * The number 2 and the text '2' find the same entry. Null becomes 0 and undefined becomes NaN, and
 * neither matches.
 */
export const insuranceOf = (id: unknown) => INSURANCES.find((one) => one.id === Number(id));

export const INLAND_DAYS = 2;
/** After the ship has berthed. */
export const PAYMENT_DAYS = 1;

/**
 * Values are all text, numbers and flags too, so a reader has to convert them. The two day buffers
 * come from the constants above, which keeps them in step with the dates worked out elsewhere.
 */
export const SEA_SETTINGS: Record<string, string> = {
  buff_depo_closing_time: '2',
  day_buffer_final_stop: String(INLAND_DAYS),
  transaction_fee_vesk: '0',
  icon_trucking_vendor: '/pictures/truckAbove.svg',
  day_buffer_payment_deadline: String(PAYMENT_DAYS),
  insurance_policy_url: '/pictures/shipments/pages/insurance',
  who_payment_transaction_fee: 'true',
  default_commodity: '1',
  default_package_unit: '1',
  enable_electronic_pod_feature: 'true',
  default_check_electronic_pod_bp: 'true',
  default_check_electronic_pod_nonbp: 'false',
};

/** One container yard beside each port. It is closed on Sundays. */
export const depotAt = ({ portId, portName, address, location }: Port) => ({
  cyId: portId + 100,
  cyName: `${portName} Yard`,
  cyLat: location.latitude - 0.004,
  cyLong: location.longitude + 0.003,
  cyAddress: address,
  picName: 'Hendra Gunawan',
  picPhoneNumber: `+628155500${portId}`,
  notes: 'Show the booking number at the gate.',
  workTimes: [
    ...['Mon', 'Tue', 'Wed', 'Thu', 'Fri'].map((day) => ({ day, from: '08:00', to: '17:00' })),
    { day: 'Sat', from: '08:00', to: '12:00' },
    { day: 'Sun', from: null, to: null },
  ],
});

export const depotPoint = (port: Port) => {
  // For Tanjung Priok at -6.1041, 106.8866 this gives about -6.1081, 106.8896.
  const { cyLat, cyLong } = depotAt(port);
  return { latitude: cyLat, longitude: cyLong };
};
