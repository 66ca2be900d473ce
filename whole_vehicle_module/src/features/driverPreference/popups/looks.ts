import { Colors } from '@common/ui/colors';
import { styles } from '@vehicle/ui/dialogs/styles';

/** A grey outline over the whole width. */
export const outlined = { borderWidth: 1, borderColor: Colors.gray1 };

/** A grey outline beside a green button. */
export const sideBySide = {
  horizontalBtn: true,
  firstBtnContainerStyle: styles.grayBorderBtn,
  secondBtnContainerStyle: styles.secondGrassBtn,
  secondBtnTextStyle: styles.textWhiteColor,
};
