const drop = (event: Event) => event.stopPropagation();

/** A browser ends a drag of the mouse with a click on what it began on. */
export const dropClickAfterDrag = () => {
  window.addEventListener('click', drop, true);
  setTimeout(() => window.removeEventListener('click', drop, true));
};
