import { css } from 'react-native-reanimated';

const TIMING = 300;

/** Changes of a row's own look. They take as long as the panel's other moves. */
export const motion = css.create({
  change: {
    transitionProperty: ['width', 'marginLeft', 'opacity'],
    transitionDuration: TIMING,
    transitionTimingFunction: 'ease-in-out',
  },
  /** A button comes nearer while its row opens. */
  arrival: {
    marginLeft: 16,
    animationName: { from: { marginLeft: 24 }, to: { marginLeft: 16 } },
    animationDuration: TIMING,
    animationTimingFunction: 'ease-in-out',
  },
});
