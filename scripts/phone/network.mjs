import { openSocket } from '../../sandbox/realtime/socket.ts';

/** The native modules behind `XMLHttpRequest` and `WebSocket`, joined to a sandbox. */
export const createNetwork = ({ isIOS, answer, database, emit }) => {
  const send = async (id, { method, url, headers, data }) => {
    const reply = await answer(url, { method, headers, body: data?.string });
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
