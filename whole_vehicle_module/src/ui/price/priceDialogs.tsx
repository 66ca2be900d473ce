import { translate } from '@vehicle/translate';
import { DialogV1, type DialogV1Props } from '../dialogs/DialogV1';
import { styles } from '../dialogs/styles';

// The server explains a line of the price, and may send a page to read more on.

const backButton = () => ({
  thirdTitleBtn: translate('back'),
  thirdBtnContainerStyle: styles.thirdGrassBtn,
  thirdBtnTextStyle: styles.textWhiteColor,
});

export const DemanAdjustment = (props: DialogV1Props) => (
  <DialogV1
    {...props}
    title={translate('demandAdjustment')}
    subTitlePaddingTop={15}
    {...backButton()}
  />
);

export const SpecialAdjustment = (props: DialogV1Props) => (
  <DialogV1 {...props} title={translate('specialAdjustment')} {...backButton()} />
);

/** Its texts and buttons come with the request; without any it can still be closed. */
export const PlatformFee = (props: DialogV1Props) => (
  <DialogV1 title={translate('platformFee')} {...backButton()} {...props} />
);
