import { Dimensions, type ViewInstance } from 'react-native';

const LOOK_EVERY = 500;

const looks = new Set<() => void>();
let timer: ReturnType<typeof setInterval> | undefined;

const lookAtAll = () => {
  for (const look of looks) look();
};

/**
 * Tells whether a view lies inside the window, until the given function is called. Phones don't
 * say so themselves: one timer measures all watched views.
 */
export const watchSight = (view: ViewInstance, tell: (isInSight: boolean) => void) => {
  let told: boolean | undefined;
  const look = () =>
    view.measureInWindow((x, y, width, height) => {
      const window = Dimensions.get('window');
      const isInSight = x + width > 0 && x < window.width && y + height > 0 && y < window.height;
      if (isInSight === told || !looks.has(look)) return;
      told = isInSight;
      tell(isInSight);
    });
  looks.add(look);
  timer ??= setInterval(lookAtAll, LOOK_EVERY);
  look();
  return () => {
    looks.delete(look);
    if (looks.size) return;
    clearInterval(timer);
    timer = undefined;
  };
};
