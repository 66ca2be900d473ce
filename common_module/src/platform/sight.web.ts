/*
 * Tells through an IntersectionObserver whether a view is visible; the last entry of a batch is
 * the newest.
 */
import type { ViewInstance } from 'react-native';

export const watchSight = (view: ViewInstance, tell: (isInSight: boolean) => void) => {
  const observer = new IntersectionObserver((entries) => tell(!!entries.at(-1)?.isIntersecting));
  observer.observe(view as unknown as Element);
  return () => observer.disconnect();
};
