/*
 * Imitates an upload in two steps. A signed-in customer first announces a file and gets a signed
 * address, then the bytes are put there without her token. Both steps share the records in
 * `world.offers.attachments`, where the announced size and type are kept for checking and serving
 * the bytes.
 */
import type { Context } from 'hono';
import { customerOf, must, service, signedIn } from './common';
import type { Env } from './sandbox';

type Announced = {
  document_file_name?: string;
  document_content_type?: string;
  document_file_size?: number;
};

/**
 * 6 MiB, or 6,291,456 bytes; a file of exactly that size is accepted.
 */
const MOST_BYTES = 6 * 1024 * 1024;
const signatureOf = (id: number) => `signed-${id}`;

/** core/api/v3/attachments: says where a file is to be put. */
export const attachments = service();

attachments.post('/booking_attachment', signedIn, async (c) => {
  const { attachment = {} } = await c.req.json<{ attachment?: Announced }>();
  const { document_file_name, document_content_type, document_file_size = 0 } = attachment;
  must(document_file_name && document_content_type, 422, 'Say which file');
  must(document_file_size <= MOST_BYTES, 422, 'The file is too large');

  const files = c.env.world.offers.attachments;
  // Ids count from 1, so with two files recorded the next is 3. This stays unique as long as
  // records are never removed.
  const id = files.length + 1;
  const document_url = `/pictures/uploads/${id}`;
  files.push({
    id,
    customer_id: customerOf(c).id,
    document_file_name,
    document_content_type,
    document_file_size,
    document_url,
    allow_to_delete: true,
    isUploaded: false,
  });
  // The signature goes only into the reply; the record keeps the plain address, at which the
  // picture is later read.
  const attachment_url = `${document_url}?signature=${signatureOf(id)}`;
  return c.json({ attachment: { attachment_url, object_id: id } });
});

const fileOf = (c: Context<Env>) =>
  c.env.world.offers.attachments.find(({ id }) => id === Number(c.req.param('id')));

/** pictures/uploads: somebody else's storage, which knows signatures and no customers. */
export const uploads = service();

uploads.put('/:id', async (c) => {
  const file = fileOf(c);
  if (c.req.header('authorization')) return c.text('Only one way of signing is allowed', 400);
  const isSigned = file && c.req.query('signature') === signatureOf(file.id);
  // A file whose name contains "refuse", in upper or lower case, is turned away even with the
  // right signature, which lets a test bring about a failed upload.
  if (!isSigned || /refuse/i.test(file.document_file_name)) return c.text('Access denied', 403);
  const bytes = await c.req.arrayBuffer();
  // A file announced without a size was recorded with 0, so only an empty body would match it.
  if (bytes.byteLength !== file.document_file_size) return c.text('Not the file of that size', 400);
  Object.assign(file, { bytes, isUploaded: true });
  return c.body(null, 200);
});

uploads.get('/:id', (c) => {
  const file = fileOf(c);
  // An announced file has no bytes until its upload succeeds, and is not found before then.
  if (!file?.bytes) return c.notFound();
  return c.body(file.bytes, 200, { 'content-type': file.document_content_type });
});
