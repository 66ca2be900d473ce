// What the carrier's office writes. It writes English and Indonesian.
import type { SeaService } from './types';

type Both = [en: string, id: string];
/**
 * `link` holds the words to be linked in both languages, then the page they open. The words have
 * to stand in `text` letter for letter, in the same language.
 */
type Line = { text: Both; link?: [...words: Both, page: keyof typeof SEA_PAGES] };

/**
 * Each page is a title and its body. The keys end up in the addresses that `itemsOf` builds, so
 * renaming one changes its address as well.
 */
export const SEA_PAGES = {
  terms: ['Terms of carriage', 'Goods are measured at the depot, and priced as measured.'],
  insurance: ['Insurance policy', 'Loss and damage on the way are covered up to the chosen sum.'],
  goods: ['Prohibited goods', 'We carry no weapons, explosives, live animals or cash.'],
  depot: ['At the depot', 'Wear closed shoes, and show the booking number at the gate.'],
} as const;

/**
 * Shared by both insurance policy codes below, so an edit here changes the two alike.
 */
const INSURANCE: Line = {
  text: ['I agree to the insurance policy.', 'Saya menyetujui polis asuransi.'],
  link: ['insurance policy', 'polis asuransi', 'insurance'],
};

const TEXTS: Record<string, Line[]> = {
  tolls_and_parking: [
    { text: ['Tolls and parking are billed at cost.', 'Tol dan parkir ditagih sesuai biaya.'] },
  ],
  goods_insurance: [{ text: ['Covers loss and damage.', 'Menanggung kehilangan dan kerusakan.'] }],
  lcl_disclaimer: [
    {
      text: [
        'I accept the terms of carriage, and that the price follows the measuring at the depot.',
        'Saya menyetujui syarat pengangkutan, dan bahwa harga mengikuti pengukuran di depo.',
      ],
      link: ['terms of carriage', 'syarat pengangkutan', 'terms'],
    },
    {
      text: ['My packages hold no prohibited goods.', 'Paket saya tidak berisi barang terlarang.'],
      link: ['prohibited goods', 'barang terlarang', 'goods'],
    },
  ],
  goods_description: [{ text: ['General goods, packed', 'Barang umum, dikemas'] }],
  goods_insurance_policy_BP: [INSURANCE],
  goods_insurance_policy_NonBP: [INSURANCE],
  depot_break_time: [
    { text: ['Monday to Thursday: 12:00 - 13:00', 'Senin sampai Kamis: 12:00 - 13:00'] },
    {
      text: [
        'Friday: 11:30 - 13:30. See the depot rules.',
        'Jumat: 11:30 - 13:30. Lihat aturan depo.',
      ],
      link: ['depot rules', 'aturan depo', 'depot'],
    },
  ],
};

/**
 * A note without `only` goes with whatever service is asked for; the others are kept for one
 * service. A note is also a `Line`, which lets `footNotes` hand it to `itemsOf` as it is.
 */
const FOOT_NOTES: (Line & { code: string; title: Both; only?: SeaService })[] = [
  {
    code: 'note_price',
    title: ['Final price', 'Harga akhir'],
    text: [
      'Your goods are measured at the depot.<br />The terms of carriage say how.',
      'Barang Anda diukur di depo.<br />Caranya dijelaskan dalam syarat pengangkutan.',
    ],
    link: ['terms of carriage', 'syarat pengangkutan', 'terms'],
  },
  {
    code: 'note_pickup',
    only: 'D2D',
    title: ['Pickup', 'Penjemputan'],
    text: ['Have your goods packed when the truck comes.', 'Kemas barang sebelum truk datang.'],
  },
  {
    code: 'note_depot',
    only: 'P2D',
    title: ['Bringing your goods', 'Mengantar barang'],
    text: ['Be at the depot before closing time.', 'Tiba di depo sebelum waktu penutupan.'],
  },
];

/**
 * Those that need a driver stand last, so that the first four keep ids 1 to 4 whether or not there
 * is a driver.
 */
const REASONS: { text: Both; needsDriver?: boolean }[] = [
  { text: ['My goods are not ready', 'Barang saya belum siap'] },
  { text: ['I booked by mistake', 'Saya salah memesan'] },
  { text: ['I found a better price', 'Saya menemukan harga lebih baik'] },
  { text: ['The sailing is too late', 'Jadwal kapal terlalu lama'] },
  { text: ['The driver is late', 'Pengemudi terlambat'], needsDriver: true },
  { text: ['The driver asked me to cancel', 'Pengemudi meminta pembatalan'], needsDriver: true },
];

/**
 * The index into a `Both`. 'id' and 'id-ID' give 1; anything else, an empty string or a capital
 * 'ID' included, falls back to English.
 */
const columnOf = (language: string) => (language.startsWith('id') ? 1 : 0);

/**
 * Numbers the lines from 1. Without a link, both url fields are null rather than left out. With
 * one, `link[0]` or `link[1]` gives the words and `link[2]` the page, as in
 * `/pictures/shipments/pages/terms`.
 */
const itemsOf = (lines: Line[], language: string) =>
  lines.map(({ text, link }, index) => ({
    itemNo: index + 1,
    textLocale: {
      text: text[columnOf(language)],
      urlText: link?.[columnOf(language)] ?? null,
      urlLink: link ? `/pictures/shipments/pages/${link[2]}` : null,
    },
  }));

/**
 * The answer follows the order of `TEXTS`, not that of `codes`. Unknown codes are dropped without
 * an error, and a code that is asked for twice comes once.
 */
export const seaTexts = (codes: string[], language: string) =>
  Object.entries(TEXTS)
    .filter(([code]) => codes.includes(code))
    .map(([textCode, lines]) => ({ textCode, text: null, textItems: itemsOf(lines, language) }));

/**
 * The default makes a note without `only` equal to the service asked for, so it passes. 'D2D' gets
 * note_price and note_pickup, while a service that no note names gets note_price alone. Each note
 * is passed as a list of its own, so its `itemNo` is 1.
 */
export const footNotes = (service: string, language: string) =>
  FOOT_NOTES.filter(({ only = service }) => only === service).map((note) => ({
    textCode: note.code,
    text: note.title[columnOf(language)],
    textItems: itemsOf([note], language),
  }));

/**
 * Ids are given after the filter, so they have no gaps: 1 to 4 without a driver, 1 to 6 with one.
 * They are places in this list and are not stored with the reasons.
 */
export const cancelReasons = (hasDriver: boolean, language: string) =>
  REASONS.filter(({ needsDriver }) => hasDriver || !needsDriver).map(({ text }, index) => ({
    id: index + 1,
    translations: [{ text: text[columnOf(language)] }],
  }));

/** Each begins with its title. */
export const paymentInstructions = (bank: string, number: string, language: string) =>
  ['ATM', 'Mobile Banking'].map(
    (way) =>
      [
        `${way} ${bank}\nChoose Transfer, then Virtual Account.\nEnter ${number}.\nCheck the amount, and confirm.`,
        `${way} ${bank}\nPilih Transfer, lalu Virtual Account.\nMasukkan ${number}.\nPeriksa jumlahnya, lalu konfirmasi.`,
      ][columnOf(language)],
  );
