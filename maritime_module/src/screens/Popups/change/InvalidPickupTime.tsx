import { FONTS } from '@common/ui/fonts';
import { responsiveFontSize } from '@common/ui/sizes';
import { StyleSheet, View } from 'react-native';
import type { LayerProps } from '../../../core/layers';
import { translate } from '../../../translate';
import { MaritimeColors } from '../../../ui/colors';
import { Message, Notice, OutlinedButton } from '../Sheet';
import { useOnce } from '../useOnce';

export const InvalidPickupTime = ({
  onChooseAnotherDate,
  onClose,
}: LayerProps<'invalidPickupTime'>) => {
  const chooseAgain = useOnce(() => {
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
