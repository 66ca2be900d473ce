/**
 * Both take `{ leading, trailing }` and give a function with `cancel()` and `flush()`. A call that
 * is dropped returns the result of the last one that ran.
 *
 *   const press = debounce(submit, 1000, { leading: true, trailing: false }); // first press only
 */
export { default as debounce } from 'lodash/debounce';
export { default as throttle } from 'lodash/throttle';
