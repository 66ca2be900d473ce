/*
 * Tells the customer that the original pickup date is unavailable and sends them to choose
 * another. The single footer button runs the caller's `onChooseAnotherDate` and closes the popup,
 * both within one guarded press.
 */
import { FONTS } from '@common/ui/fonts';
import { responsiveFontSize } from '@common/ui/sizes';
import { useFirstPress } from '@common/utils/useFirstPress';
import type { LayerProps } from '@maritime/core/layers';
import { translate } from '@maritime/translate';
import { MaritimeColors } from '@maritime/ui/colors';
import { CLOSING_MS, Message, Notice, OutlinedButton } from '@maritime/ui/Sheet';
import { StyleSheet, View } from 'react-native';

/**
 * The popup neither holds nor checks a date; choosing one is left to the caller.
 */
export const InvalidPickupTime = ({
  onChooseAnotherDate,
  onClose,
}: LayerProps<'invalidPickupTime'>) => {
  // Ignores a second tap while the sheet is closing, which would otherwise call
  // `onChooseAnotherDate` again.
  const press = useFirstPress(CLOSING_MS);
  const chooseAgain = () =>
    press(() => {
      // Called before `onClose`, so the caller's step has begun when the popup goes.
      onChooseAnotherDate();
      onClose();
    });

  return (
    <Notice
      title={translate('selectNewPickupDate')}
      footer={
        <OutlinedButton
          title={translate('chooseAnotherDate')}
          border={MaritimeColors.forest}
          color={MaritimeColors.forest}
          titleStyle={styles.choose}
          onPress={chooseAgain}
        />
      }
    >
      <View>
        <Message color={MaritimeColors.warmGreyTwo}>
          {translate('originalPickupIsUnavailable')}
        </Message>
        <Message color={MaritimeColors.warmGreyTwo}>{translate('selectNewDate')}</Message>
      </View>
    </Notice>
  );
};

const styles = StyleSheet.create({
  choose: { fontFamily: FONTS.BOLD, fontSize: responsiveFontSize(20) },
});
