import { createDatabase, type Database } from '@sandbox/realtime/database';
import { seedBookings } from '@sandbox/world/booking/seeds';
import type { Company, Customer } from '@sandbox/world/people';
import { seedShipments } from '@sandbox/world/shipments/seeds';
import { createWorld, type World } from '@sandbox/world/world';
import once from 'lodash/once.js';

/**
 * An answer given in a service's place, for addresses that contain `path`. With a delay alone, the
 * service's own answer comes late; with `isLost`, not at all.
 */
export type GivenReply = {
  path: string;
  method?: string;
  status?: number;
  body?: unknown;
  delay?: number;
  /** The work is done at once, and only the answer takes this long: its news comes first. */
  answerDelay?: number;
  /** The work is done, and its answer never comes. With a `status`, a gateway's comes instead. */
  isLost?: boolean;
  /** How often; without it, until it is taken back. */
  times?: number;
};

export type Trouble = {
  /** Nothing comes through. */
  offline: boolean;
  /** Milliseconds that each answer takes. */
  delay: number;
  /** Milliseconds that they may take longer: later answers overtake earlier ones. */
  unevenness: number;
  /** Every service fails with this status. */
  status: number | null;
  replies: GivenReply[];
};

export const NO_TROUBLE: Trouble = {
  offline: false,
  delay: 0,
  unevenness: 0,
  status: null,
  replies: [],
};

export type RecordedRequest = {
  method: string;
  /** With its query. */
  path: string;
  status: number;
  /** By their names in lower case. */
  headers: Record<string, string>;
  /** JSON as it reads, any other text as it is; of a file, its size. */
  body: unknown;
};

/** One world outside the app: what the services know, and how they feel today. */
export type Sandbox = {
  world: World;
  database: Database;
  trouble: Trouble;
  requests: RecordedRequest[];
  /** What was asked that no service knows. A journey that leaves something here fails. */
  unanswered: string[];
};

/** Most tests never look at a booking: the seeded ones are made at the first look, as of the start. */
export const createSandbox = (now?: number): Sandbox => {
  const world = createWorld(now);
  const database = createDatabase();
  const start = world.clock.now();
  const atStart = { ...world, settings: {}, clock: { ...world.clock, now: () => start } };
  const seed = once(() => seedBookings({ world: atStart, database }));
  const seeded = <Part>(part: Part) => {
    seed();
    return part;
  };
  for (const name of ['bookings', 'files', 'payments'] as const) {
    Object.defineProperty(world, name, { get: () => seeded(atStart[name]) });
  }
  const seedSea = once(() => seedShipments({ world: atStart, database }));
  Object.defineProperty(world, 'shipments', {
    get: () => {
      seedSea();
      return atStart.shipments;
    },
  });
  return {
    world,
    get database() {
      seedSea();
      return seeded(database);
    },
    trouble: { ...NO_TROUBLE, replies: [] },
    requests: [],
    unanswered: [],
  };
};

/** What every service's routes can read from their context. */
export type Env = {
  Bindings: Sandbox;
  Variables: { caller?: { customer: Customer; company?: Company } };
};
