/*
 * Takes in support tickets over a JSON API and lists them on a page for agents. Both routes share
 * the world's ticket list: the POST appends to it, the page shows it in order of arrival.
 */
import { html, raw } from 'hono/html';
import { bodyOf, must, service } from './common';
import { page } from './pages';

/** Made up, like everything here. */
export const HELPDESK_CREDENTIAL = `Basic ${btoa('sandbox:sandbox')}`;

/** Another company's service: it knows no customer's token. */
export const helpdesk = service();

// The credential and the content type are checked before the body is read.
helpdesk.post('/api/v2/tickets', async (c) => {
  const isKnown = c.req.header('authorization') === HELPDESK_CREDENTIAL;
  must(isKnown, 401, 'You have to be logged in to perform this action');
  must(c.req.header('content-type')?.startsWith('application/json'), 415, 'Send JSON');
  const { subject, description, email, priority, source, status } = await bodyOf(c);
  must(typeof subject === 'string' && subject, 400, 'A ticket has a subject');
  must(typeof description === 'string' && description, 400, 'A ticket has a description');
  must(
    typeof email === 'string' && /^\S+@\S+\.\S+$/.test(email),
    400,
    'The e-mail address is none',
  );
  // A missing code or one sent as text, such as "1", fails too. The codes are checked but not
  // kept.
  must([priority, source, status].every(Number.isInteger), 400, 'Codes are numbers');
  const { tickets } = c.env.world;
  const ticket = { id: tickets.length + 1, subject, description, email };
  tickets.push(ticket);
  return c.json(ticket, 201);
});

/** As an agent reads them: a description is HTML, whatever the sender has put into it. */
helpdesk.get('/', (c) => {
  // Descriptions go out unescaped, so this policy forbids scripts and loaded content. Inline
  // styles stay allowed because the page uses them itself.
  c.header('content-security-policy', "default-src 'none'; style-src 'unsafe-inline'");
  const tickets = c.env.world.tickets.map(
    ({ subject, description }) =>
      html`<h2 style="font-size: 18px">${subject}</h2>${raw(description)}`,
  );
  return page(c, 'Helpdesk', tickets.length ? tickets : 'Nobody has written yet.');
});
