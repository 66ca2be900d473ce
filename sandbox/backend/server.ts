// The back end and the realtime database on one port, for the browser:
//   http://HOST:4010/gateway/...           the shared world
//   http://HOST:4010/w/NAME/gateway/...    a world of one's own
// Whoever reaches it may steer it: this machine alone, unless SANDBOX_HOST names another address to
// listen on.
import type { Server } from 'node:http';
import { serve } from '@hono/node-server';
import { connect } from '@sandbox/realtime/connection';
import { tick } from '@sandbox/world/lifecycle';
import { WebSocketServer } from 'ws';
import { answer } from './backend';
import { createSandbox, type Sandbox } from './sandbox';

const SHARED = 'sandbox';
const MOST_WORLDS = 200;
const worlds = new Map<string, Sandbox>();

const worldOf = (name = SHARED) => {
  const known = worlds.get(name);
  if (known) return known;
  const oldest = [...worlds.keys()].find((one) => one !== SHARED);
  if (worlds.size >= MOST_WORLDS && oldest) worlds.delete(oldest);
  const created = createSandbox();
  // A world of one's own stands still until it is told to move.
  created.world.isAlive = name === SHARED;
  worlds.set(name, created);
  return created;
};

const enter = async (request: Request) => {
  const url = new URL(request.url);
  const [prefix = '', name] = /^\/w\/([^/]+)/.exec(url.pathname) ?? [];
  const inside = new URL(url.pathname.slice(prefix.length) + url.search, url);
  return answer(worldOf(name), new Request(inside, request), url.origin + prefix);
};

export const startBackend = (port: number) =>
  new Promise<Server>((ready) => {
    const server = serve(
      {
        port,
        hostname: process.env.SANDBOX_HOST || '127.0.0.1',
        fetch: async (request, { outgoing }) => {
          try {
            return await enter(request);
          } catch (failure) {
            // Without network there is no answer at all.
            if (!(failure instanceof TypeError)) console.error(failure);
            outgoing.destroy();
            return new Response();
          }
        },
      },
      () => ready(server),
    ) as Server;

    const ticking = setInterval(() => {
      for (const sandbox of worlds.values()) tick(sandbox);
    }, 1000).unref();
    server.on('close', () => clearInterval(ticking));

    const sockets = new WebSocketServer({ server });
    sockets.on('connection', (socket, request) => {
      // What can't be read ends its own line, and not the sandbox.
      const hangUp = () => socket.terminate();
      socket.on('error', hangUp);
      const { host = '' } = request.headers;
      const name = /[?&]ns=([^&]+)/.exec(request.url ?? '')?.[1];
      const sandbox = worldOf(name);
      if (sandbox.trouble.offline) return hangUp();
      const line = connect(sandbox.database, host, (text) => socket.send(text));
      socket.on('message', (data) => {
        try {
          line.receive(String(data));
        } catch {
          hangUp();
        }
      });
      // A lost signal also cuts the lines that are open.
      const watching = setInterval(() => sandbox.trouble.offline && hangUp(), 500);
      socket.on('close', () => {
        clearInterval(watching);
        line.close();
      });
    });
  });
