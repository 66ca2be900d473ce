/*
 * Builds the small HTML pages that the app opens in a web view. Routes fill the common frame of
 * page with their content, and the html tag escapes the values put into it. What is shown comes
 * from the query, from the notes below or from the world's markets and vehicle explanations. The
 * routes keep no state, but their order counts, as the last one matches very broadly.
 */
import { MARKETS } from '@sandbox/world/markets';
import { EXPLANATIONS } from '@sandbox/world/vehicles';
import type { Context } from 'hono';
import { html } from 'hono/html';
import { service } from './common';

/** A plain page for a web view. */
export const page = (c: Context, title: string, content: unknown) =>
  c.html(
    html`<title>${title}</title>
      <meta name="viewport" content="width=device-width" />
      <body style="font: 16px/1.5 sans-serif; margin: 24px; color: #2b3a42">
        <h1 style="font-size: 24px">${title}</h1>
        ${content}
      </body>`,
  );

/** A browser doesn't let the app see a frame's address and title, as a phone's web view does. */
export const TELL_PAGE = html`<script>
  onload = () => parent.postMessage({ loadedPage: { url: location.href, title: document.title } }, '*');
</script>`;

/**
 * Each button adds its own border and background after these, so the string must end in a way that
 * a semicolon can follow.
 */
const BUTTON =
  'display: block; width: 100%; margin-top: 12px; padding: 14px; font: inherit; border-radius: 8px';

/** The card provider's form. It posts `outcome`, "pay" or "decline", to its own address. */
export const cardForm = (c: Context, purpose: string, price: string) =>
  page(
    c,
    'Pay by card',
    html`<p>${purpose}</p>
      <p style="font-size: 28px; font-weight: 600">${price}</p>
      <p style="padding: 24px; border-radius: 12px; background: #263238; color: white">
        Test card<br />•••• •••• •••• 4242
      </p>
      <form method="post">
        <button name="outcome" value="pay" style="${BUTTON}; border: 0; background: #1565c0; color: white">Pay</button>
        <button name="outcome" value="decline" style="${BUTTON}; border: 1px solid #b0bec5; background: white">Decline the card</button>
      </form>`,
  );

/** The brands' websites, and the forms that the app shows. */
export const pages = service();

pages.get('/send-cargo', (c) =>
  page(
    c,
    'Send cargo by sea',
    html`<p>Tell us what you want to ship, and we call you back with a price.</p>
      ${['Your name', 'Phone number', 'What do you ship?'].map(
        (label) =>
          html`<label style="display: block; margin: 16px 0"
            >${label}<input style="display: block; width: 100%; box-sizing: border-box; padding: 10px"
          /></label>`,
      )}
      <button style="padding: 12px 24px">Send</button>`,
  ),
);

// Shows whatever the query holds, one paragraph for each name, so that one can see what the app
// has sent along. A name given twice appears once.
pages.get('/verify-deposit', (c) =>
  page(
    c,
    'Verify your deposit',
    Object.entries(c.req.query()).map(([name, value]) => html`<p>${name}: <b>${value}</b></p>`),
  ),
);

pages.get('/time-types/:button', (c) => {
  const button = c.req.param('button') as keyof typeof EXPLANATIONS;
  // The cast above only quiets the compiler; this check is what turns away a button without an
  // explanation before its pair is taken apart.
  if (!(button in EXPLANATIONS)) return c.notFound();
  const [title, content] = EXPLANATIONS[button];
  return page(c, title, html`<p>${content}</p>`);
});

/**
 * The keys are the last part of the address under /notes, so renaming one breaks the links to it.
 */
const NOTES: Record<string, [title: string, content: string]> = {
  cancellation: ['Cancellation', 'Once the driver has set out, a part of the fare is charged.'],
  'web-app': ['Your bookings on the web', 'Download your booking history here.'],
  'privacy-policy': ['Privacy Policy', 'We keep what the law asks us to keep, and nothing else.'],
  terms: [
    'Terms of Use',
    'Pack your goods well, and say truly what they are. If you cancel once the driver has set out, a part of the fare is charged.',
  ],
  'top-up-fee': ['Administrative fee', 'It pays the card provider. A bank transfer is free.'],
  business: ['For Business', 'Your whole team books on one account, and pays once a month.'],
  saver: ['Saver or Standard?', 'A Saver costs less, and its driver may take longer to come.'],
  demand: ['Demand adjustment', 'When many people book, a surcharge brings more drivers out.'],
  drivers: ['Your drivers', 'Favourites are asked first. A banned driver is never asked.'],
};

// Both sizes have the ratio 5 to 2, so the 150 by 60 drawing fills the 1000 by 400 picture without
// a margin.
pages.get('/banner.svg', (c) =>
  c.body(
    `<svg xmlns="http://www.w3.org/2000/svg" width="1000" height="400" viewBox="0 0 150 60"><path fill="#0e730f" d="M0 0h150v60H0z"/><path fill="#fff" d="M78 42V14h38v28zM118 42V21h11l9 11v10z"/><g fill="#ffdb00"><circle cx="90" cy="44" r="5"/><circle cx="127" cy="44" r="5"/><text x="10" y="39" font-family="sans-serif" font-weight="bold" font-size="24">-10%</text></g></svg>`,
    200,
    { 'content-type': 'image/svg+xml' },
  ),
);

pages.get('/notes/:name', (c) => {
  // For an unknown name the empty array leaves the title undefined, which leads to the 404 below.
  const [title, content] = NOTES[c.req.param('name')] ?? [];
  return title ? page(c, title, html`<p>${content}</p>`) : c.notFound();
});

// Matches any address of two or more parts, "/notes/terms" as well, so it has to be registered
// after the more specific routes. Neither the brand nor the rest is read: all such addresses list
// the same areas, country by country.
pages.get('/:brand/:rest{.+}', (c) => {
  // Only the exact word "true" asks for the delivery title; a missing or other value means
  // pick-up. The list below it is the same for both.
  const isDestination = c.req.query('is_destination') === 'true';
  return page(
    c,
    isDestination ? 'Where we deliver' : 'Where we pick up',
    Object.values(MARKETS).map(
      ({ country, areas }) =>
        html`<h2 style="font-size: 18px">${country}</h2>
          <ul>
            ${areas.map((area) => html`<li>${area.name}</li>`)}
          </ul>`,
    ),
  );
});
