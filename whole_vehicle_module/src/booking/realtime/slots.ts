import { nodeOf, type RealtimePath } from '@common/realtime/listen';

/** Starts to listen, and gives the function that ends it. */
type Attach = () => () => void;

/** Room for one listener, which stays for as long as any of the views that want it stands. */
const createSlot = () => {
  let wishes: { node: string; attach: Attach }[] = [];
  let held: { node: string; end: () => void } | undefined;
  /** Dropped on purpose: not attached again while the same views want it. */
  let dropped: string | undefined;
  let isLent = false;

  const detach = () => {
    held?.end();
    held = undefined;
  };
  const settle = () => {
    const wish = wishes.at(-1);
    if (dropped !== wish?.node) dropped = undefined;
    if (held?.node !== wish?.node) detach();
    if (wish && !held && !dropped && !isLent) held = { node: wish.node, end: wish.attach() };
  };

  return {
    /** Gives the function that takes the wish back. A path with a missing key wants nothing. */
    want: (path: RealtimePath, attach: Attach) => {
      const node = nodeOf(path);
      if (!node) return undefined;
      const wish = { node, attach };
      wishes = [...wishes, wish];
      settle();
      return () => {
        wishes = wishes.filter((other) => other !== wish);
        settle();
      };
    },
    /** Keeps the views out until the function that it gives is called. */
    borrow: () => {
      isLent = true;
      detach();
      return () => {
        isLent = false;
        settle();
      };
    },
    drop: () => {
      dropped = held?.node ?? dropped;
      detach();
    },
    resume: () => {
      dropped = undefined;
      settle();
    },
    /** Hears the present value again. */
    restart: () => {
      detach();
      settle();
    },
  };
};

export const bookingSlot = createSlot();
export const paymentSlot = createSlot();
export const tippingSlot = createSlot();
