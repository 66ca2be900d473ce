/*
 * Serves pictures and one-page PDFs put together as strings at each request. The name in the
 * address picks a drawing function from a table, the `n` query varies colours, tilts or the number
 * of things drawn, and `text` supplies wording for the drawings that show it. A drawing depends on
 * its address alone, so an SVG can be cached for an hour. Routes are tried in the order they are
 * registered, so the courier page and the PDF pattern must stay above the general `/:file`.
 */
import { html } from 'hono/html';
import { service } from './common';
import { page } from './pages';

/**
 * The remainder wraps the number round the list: with three colours, 7 gives 7 % 3 = 1, the
 * second. A negative number would give a negative index and no colour, which is why the route
 * takes the absolute value of `n`.
 */
const pick = (colours: string, number: number) => {
  const all = colours.split(' ');
  return all[number % all.length] as string;
};
const rect = (x: number, y: number, width: number, height: number, fill: string, round = 0) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${round}" fill="${fill}"/>`;
const line = (path: string, colour: string, width: number) =>
  `<path d="${path}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;
const words = (y: number, size: number, text: string, fill = '#37474f', x = 150) =>
  `<text x="${x}" y="${y}" font-size="${size}" font-family="sans-serif" font-weight="700" text-anchor="middle" fill="${fill}">${text}</text>`;
const times = (count: number, draw: (index: number) => string) =>
  Array.from({ length: count }, (_, index) => draw(index)).join('');

const room = (number: number) =>
  rect(0, 0, 300, 300, pick('#cfd8dc #d7e3d4 #efe3cf #d5dff0 #e8d9d6', number)) +
  rect(0, 230, 300, 70, '#8d9499');
const table = (number: number) => rect(0, 0, 300, 300, pick('#8d6e63 #607d8b #6d7f5b', number));
const crate = (x: number, y: number) =>
  rect(x, y, 72, 58, '#c99a5b', 3) +
  rect(x + 30, y, 12, 58, '#e6c48c') +
  rect(x + 6, y + 38, 18, 12, '#fff');
/**
 * The remainders 0 to 4 become -6, -3, 0, 3 and 6 degrees about the middle of the 300-unit square.
 * Number 7 gives 2 * 3 - 6 = 0 and stands upright.
 */
const tilted = (number: number, drawing: string) =>
  `<g transform="rotate(${(number % 5) * 3 - 6} 150 150)">${drawing}</g>`;

/** What drivers would photograph. The number makes each a little different. */
const DRAWINGS: Record<string, (number: number, text: string) => string> = {
  // Crates are 72 wide and set 76 apart. An odd number puts two in the second row, an even one
  // puts one, and a number divisible by 3 adds one on top: 3 draws 3 + 2 + 1 crates, 4 draws 3 +
  // 1.
  goods: (number) =>
    room(number) +
    rect(30, 246, 240, 12, '#7a5a35') +
    times(3, (index) => crate(38 + index * 76, 188)) +
    times(1 + (number % 2), (index) => crate(76 + index * 76, 128)) +
    (number % 3 ? '' : crate(86, 68)),
  door: (number) =>
    room(number) +
    rect(60, 50, 180, 184, '#78909c') +
    times(9, (index) => line(`M62 ${68 + index * 18}h176`, '#607d8b', 3)) +
    rect(105, 110, 90, 36, '#fff', 4) +
    words(135, 17, 'CLOSED', '#c62828'),
  signature: (number) =>
    rect(0, 0, 300, 300, '#fff') +
    line('M30 215h240', '#cfd8dc', 2) +
    tilted(
      number,
      line(
        'M45 190c30-40 55-110 35-105s-12 120 8 110 22-60 36-45-4 42 12 36 16-44 30-34 0 34 18 26 30-30 70-36M80 205l160-22',
        '#1a237e',
        5,
      ),
    ),
  document: (number) =>
    table(number) +
    tilted(
      number,
      rect(65, 30, 170, 240, '#fff', 3) +
        words(62, 14, 'DELIVERY ORDER') +
        times(6, (index) =>
          line(`M84 ${90 + index * 18}h${132 - (index % 3) * 24}`, '#b0bec5', 4),
        ) +
        `<circle cx="185" cy="225" r="27" fill="none" stroke="#1565c0" stroke-width="3"/>${line('M172 226l9 9 17-19', '#1565c0', 4)}`,
    ),
  // The notes take their colour from their index and their tilt from `number + index * 2`, so that
  // they fan out: number 0 tilts them by -6, 0 and 6 degrees.
  cash: (number) =>
    table(number) +
    times(3, (index) =>
      tilted(
        number + index * 2,
        `${rect(50, 65 + index * 38, 200, 96, pick('#ef9a9a #90caf9 #a5d6a7', index), 6)}<circle cx="150" cy="${113 + index * 38}" r="28" fill="#fff" opacity=".6"/>`,
      ),
    ),
  receipt: (number, text) =>
    table(number) +
    tilted(
      number,
      rect(75, 25, 150, 250, '#fffdf5') +
        words(60, 16, 'RECEIPT') +
        times(5, (index) =>
          line(
            `M92 ${88 + index * 18}h${70 - (index % 2) * 22}M188 ${88 + index * 18}h20`,
            '#b0bec5',
            4,
          ),
        ) +
        line('M92 190h116', '#37474f', 2) +
        words(228, 20, text),
    ),
  portrait: (number) => {
    const skin = pick('#d9a066 #c68642 #e0ac7e', number);
    const shirt = pick('#2e7d32 #1565c0 #ef6c00 #455a64', number);
    return `${rect(0, 0, 300, 300, pick('#c8e6c9 #bbdefb #ffe0b2 #d1c4e9 #b2dfdb', number))}<ellipse cx="150" cy="310" rx="115" ry="100" fill="${shirt}"/>${rect(128, 170, 44, 60, skin, 20)}<ellipse cx="150" cy="132" rx="56" ry="66" fill="${skin}"/><path d="M92 125c-8-90 124-90 116 0-10-22-14-32-58-32s-48 10-58 32z" fill="#263238"/>${line('M128 132v5M172 132v5', '#263238', 9)}${line('M130 165q20 15 40 0', '#6d3b1f', 5)}`;
  },
  fleet: () =>
    `${rect(0, 0, 300, 300, '#1565c0')}${rect(55, 100, 120, 85, '#fff', 6)}<path d="M182 122h38l26 34v29h-64z" fill="#fff"/>${line('M95 192h.1M210 192h.1', '#0d2f5c', 38)}`,
};

const SVG = { 'content-type': 'image/svg+xml', 'cache-control': 'max-age=3600' };

/** One page that says what it is. */
const pdfOf = (title: string) => {
  // In a PDF string, parentheses and backslashes have a meaning of their own. The route lets
  // through only a to z and hyphens, so none can reach the title.
  const content = `BT /F1 24 Tf 60 760 Td (${title}) Tj ET`;
  // An object's number is its position plus one, and references such as `3 0 R` rely on this
  // order. Lengths are counted in characters, which equal bytes only while all the text is ASCII.
  const objects = [
    '<</Type/Catalog/Pages 2 0 R>>',
    '<</Type/Pages/Kids[3 0 R]/Count 1>>',
    '<</Type/Page/Parent 2 0 R/MediaBox[0 0 595 842]/Contents 4 0 R/Resources<</Font<</F1<</Type/Font/Subtype/Type1/BaseFont/Helvetica>>>>>>>>',
    `<</Length ${content.length}>>\nstream\n${content}\nendstream`,
  ];
  let text = '%PDF-1.4\n';
  let places = '0000000000 65535 f \n';
  // Each offset is noted before its object is appended, as the table must point at the object's
  // first character. The first one is 9, the length of the header line, written as 0000000009.
  for (const [index, object] of objects.entries()) {
    places += `${String(text.length).padStart(10, '0')} 00000 n \n`;
    text += `${index + 1} 0 obj\n${object}\nendobj\n`;
  }
  // `text` ends where the table begins, so its length is the `startxref` value. The 5 counts four
  // objects and the free entry 0, and must grow with the list.
  return `${text}xref\n0 5\n${places}trailer\n<</Size 5/Root 1 0 R>>\nstartxref\n${text.length}\n%%EOF\n`;
};

/** pictures/proofs */
export const proofs = service();

proofs.get('/courier', (c) =>
  page(c, 'Swift Post', html`<p>Your documents are on their way, and arrive within two days.</p>`),
);

proofs.get('/:file{[a-z-]+\\.pdf}', (c) => {
  const title = c.req.param('file').replace('.pdf', '').replaceAll('-', ' ').toUpperCase();
  return c.body(pdfOf(title), 200, { 'content-type': 'application/pdf' });
});

proofs.get('/:file', (c) => {
  const name = c.req.param('file').replace(/\.svg$/, '');
  // `<` and `&` would start a tag or an entity and break the drawing. The text is only set between
  // tags, never inside an attribute.
  const text = (c.req.query('text') ?? '').replace(/[<&]/g, '');
  const svg = (width: number, height: number, drawing: string) =>
    c.body(
      `<svg xmlns="http://www.w3.org/2000/svg" width="${width * 3}" height="${height * 3}" viewBox="0 0 ${width} ${height}">${drawing}</svg>`,
      200,
      SVG,
    );
  if (name === 'bank')
    return svg(96, 40, rect(0, 0, 96, 40, '#0d47a1', 6) + words(29, 24, text, '#fff', 48));
  // The name comes from the address, and a bare lookup would also find inherited members such as
  // `constructor`.
  const draw = Object.hasOwn(DRAWINGS, name) && DRAWINGS[name];
  // A missing or unreadable `n` becomes NaN and then 0, and -4 draws the same as 4.
  return draw ? svg(300, 300, draw(Math.abs(Number(c.req.query('n'))) || 0, text)) : c.notFound();
});
