/** A browser keeps quiet about a list's last move when another screen covers it at once. */
export const readScrollOffset = (list: unknown) =>
  list instanceof HTMLElement && list.offsetHeight ? list.scrollTop : undefined;
