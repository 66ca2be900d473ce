import { MARKETS } from '@sandbox/world/markets';
import { EXPLANATIONS } from '@sandbox/world/vehicles';
import { type Context, Hono } from 'hono';
import { html } from 'hono/html';
import type { Env } from './sandbox';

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

/** The brands' websites, and the forms that the app shows. */
export const pages = new Hono<Env>();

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

pages.get('/time-types/:button', (c) => {
  const button = c.req.param('button') as keyof typeof EXPLANATIONS;
  if (!(button in EXPLANATIONS)) return c.notFound();
  const [title, content] = EXPLANATIONS[button];
  return page(c, title, html`<p>${content}</p>`);
});

const NOTES: Record<string, [title: string, content: string]> = {
  cancellation: ['Cancellation', 'Once the driver has set out, a part of the fare is charged.'],
  'web-app': ['Your bookings on the web', 'Download your booking history here.'],
  'privacy-policy': ['Privacy Policy', 'We keep what the law asks us to keep, and nothing else.'],
  demand: ['Demand adjustment', 'When many people book, a surcharge brings more drivers out.'],
  drivers: ['Your drivers', 'Favourites are asked first. A banned driver is never asked.'],
};

pages.get('/notes/:name', (c) => {
  const [title, content] = NOTES[c.req.param('name')] ?? [];
  return title ? page(c, title, html`<p>${content}</p>`) : c.notFound();
});

pages.get('/:brand/:rest{.+}', (c) => {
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
