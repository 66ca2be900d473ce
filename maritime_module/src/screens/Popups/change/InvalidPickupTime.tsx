import { FONTS } from '@common/ui/fonts';
import { responsiveFontSize } from '@common/ui/sizes';
import { useFirstPress } from '@common/utils/useFirstPress';
import { StyleSheet, View } from 'react-native';
import type { LayerProps } from '../../../core/layers';
import { translate } from '../../../translate';
import { MaritimeColors } from '../../../ui/colors';
import { CLOSING_MS, Message, Notice, OutlinedButton } from '../../../ui/Sheet';

export const InvalidPickupTime = ({
  onChooseAnotherDate,
  onClose,
}: LayerProps<'invalidPickupTime'>) => {
  const press = useFirstPress(CLOSING_MS);
  const chooseAgain = () =>
    press(() => {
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
