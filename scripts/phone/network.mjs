import { openSocket } from '../../sandbox/realtime/socket.ts';

/** What the native side reads at the address of any file. */
export const PICKED_FILE = Buffer.alloc(9000);

/** The native side reads a form's files, and writes its boundary. */
const formOf = (parts) => {
  const form = new FormData();
  for (const { fieldName, string, uri, name, type } of parts) {
    if (string !== undefined) form.append(fieldName, string);
    else if (uri && type) form.append(fieldName, new File([PICKED_FILE], name, { type }));
    else throw new Error(`The form's "${fieldName}" is no text, and no file with address and type`);
  }
  return form;
};

/** The native modules behind `XMLHttpRequest` and `WebSocket`, joined to a sandbox. */
export const createNetwork = ({ isIOS, answer, database, emit }) => {
  const send = async (id, { method, url, headers, data }) => {
    const body = data?.uri ? PICKED_FILE : data?.string;
    const init = { method, headers: new Headers(headers), body };
    if (data?.formData) {
      // Android builds the body by the type that is named, and refuses any other than multipart.
      const type = init.headers.get('content-type');
      if (!isIOS && type && !type.startsWith('multipart/'))
        throw new Error(`A form is sent as ${type}`);
      init.headers.delete('content-type');
      init.body = formOf(data.formData);
    }
    const reply = await answer(url, init);
    emit('didReceiveNetworkResponse', [id, reply.status, reply.headers, url]);
    emit('didReceiveNetworkData', [id, reply.text]);
    emit('didCompleteNetworkResponse', [id, null, false]);
  };

  let requests = 0;
  const sockets = new Map();
  return {
    Networking: {
      sendRequest: isIOS
        ? (request, started) => {
            requests += 1;
            started(requests);
            send(requests, request);
          }
        : (method, url, id, headers, data) => void send(id, { method, url, headers, data }),
    },
    WebSocketModule: {
      connect: (url, _protocols, _options, id) => {
        const socket = openSocket(url, database);
        socket.onopen = () => emit('websocketOpen', { id });
        socket.onmessage = ({ data }) => emit('websocketMessage', { id, type: 'text', data });
        socket.onclose = () => emit('websocketClosed', { id, code: 1000 });
        sockets.set(id, socket);
      },
      send: (text, id) => sockets.get(id).send(text),
      close: (_code, _reason, id) => sockets.get(id).close(),
    },
  };
};
