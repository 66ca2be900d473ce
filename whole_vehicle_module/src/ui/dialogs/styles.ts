import { Colors } from '@common/ui/colors';
import { StyleSheet } from 'react-native';

const outlined = (borderColor: string) => ({ borderWidth: 1, borderColor });
const grass = { backgroundColor: Colors.grassThree };
// In a row, the two buttons share the width and keep 20 points between them.
const half = { flex: 1, paddingHorizontal: 6 };
const left = { ...half, marginRight: 10 };
const right = { ...half, marginLeft: 10 };
const fullWidth = { marginHorizontal: 20 };

/** The looks that the module's dialogs give to the buttons of their template. */
export const styles = StyleSheet.create({
  grayBorderBtn: { ...outlined(Colors.gray1), ...left },
  textWhiteColor: { color: Colors.white },
  textRedColor: { color: Colors.redSecondary },
  thirdGrassBtn: { ...grass, ...fullWidth },
  secondGrassBtn: { ...grass, ...right },
  firstRedBtn: { ...outlined(Colors.redSecondary), ...left },
  redBtn: { ...outlined(Colors.redSecondary), ...right },
  thirdGrassBtnWithMarginTop: { ...grass, ...fullWidth },
  dialogV3ThirdText: { fontSize: 20, color: Colors.white },
  mainIcon: { width: 35, height: 35 },
  dialogV3FontSize: { fontSize: 20 },
  dialogV3FistButton: { ...outlined(Colors.warmGrey), ...left, marginBottom: 15 },
  dialogV3SecondButton: { ...outlined(Colors.warmGrey), ...right, marginBottom: 15 },
  submitEditSubTitle: {
    textAlign: 'center',
    fontSize: 16,
    paddingHorizontal: 20,
    paddingTop: 15,
  },
});

/** Two buttons side by side: the way back, and in green the way on. */
export const backAndOn = {
  horizontalBtn: true,
  firstBtnContainerStyle: styles.grayBorderBtn,
  secondBtnContainerStyle: styles.secondGrassBtn,
  secondBtnTextStyle: styles.textWhiteColor,
};
