/*
 * Holds the colours and the shared styles of the profile screens; `ProfileButton` lays its look
 * over the button styles here.
 */
import { responsiveFontSize } from '@common/ui/sizes';
import { StyleSheet } from 'react-native';

export const Colors = {
  white: 'white',
  black: 'rgb(40,40,40)',
  gray: 'rgba(161, 161, 161, 1)',
  grayTwo: '#a1a1a1',
  grayThree: '#dbdbdb',
  grass: 'rgb(81,175,43)',
  grassFour: 'rgb(2,117,26)',
  tomato: 'rgb(244,67,54)',
  blurBlack: 'rgba(1,1,1, 0.5)',
};

/**
 * The sheet is built once, when the module loads, so `responsiveFontSize(18)` is computed then and
 * not at each drawing.
 */
export const commonStyles = StyleSheet.create({
  buttonContainerStyle: {
    marginHorizontal: 16,
    marginVertical: 4,
    paddingVertical: 12,
    borderRadius: 8,
    justifyContent: 'center',
  },
  buttonTitleStyle: { textAlign: 'center', fontSize: responsiveFontSize(18) },
  disabledButtonStyle: { backgroundColor: '#ebb2ab' },
  disabledButtonTitleStyle: { color: Colors.white },
  screen: { flex: 1, backgroundColor: Colors.white },
  centred: { textAlign: 'center' },
  separator: { borderBottomWidth: 1, borderBottomColor: Colors.grayThree },
  /** The buttons at the foot of a screen. */
  footer: { paddingVertical: 8 },
});
