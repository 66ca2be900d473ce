/*
 * Gives components single fields of the app state, each through its own hook. The selectors stand
 * outside the hooks, so they stay the same function from render to render; selectLayer is also
 * exported as it is.
 */
import { type MaritimeState, useSelector } from '../hooks';

export const selectLayer = ({ app }: MaritimeState) => app.layerFullScreen;
const selectCountryCode = ({ app }: MaritimeState) => app.country_code;
const selectShowMapStepOne = ({ app }: MaritimeState) => app.showMapStepOne;
const selectKeyboardAttr = ({ app }: MaritimeState) => app.keyboardAttr;
const selectOpener = ({ app }: MaritimeState) => app.navigationConfig.navigationFromModule;

export const useCountryCode = () => useSelector(selectCountryCode);
export const useShowMapStepOne = () => useSelector(selectShowMapStepOne);
export const useKeyboardAttr = () => useSelector(selectKeyboardAttr);
export const useNavigationFromModule = () => useSelector(selectOpener);
