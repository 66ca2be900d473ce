/*
 * Shows a depot's two text lines and its phone number, with one button to copy the number and one
 * to call it. The shown line and both buttons take the same phone value, which falls back to an
 * empty string when the record has none. InfoLine drops any of the lines that is empty.
 */
import { onDialCall } from '@common/host/calls';
import { commonTranslate } from '@common/i18n/translate';
import { Icons } from '@common/icons/Icons';
import type { Received } from '@common/state/types';
import { Colors } from '@common/ui/colors';
import { copyAndTell } from '@common/ui/copyAndTell';
import { spoken } from '@common/ui/spoken';
import { GeneralTracking } from '@general/core/analytics';
import { myBookingsTranslate as t } from '@general/translate';
import { TouchableOpacity, View } from 'react-native';
import { blockStyles, InfoLine, RoundButton } from './parts';

type Props = { info: Received<Record<'firstText' | 'secondText' | 'phone', string>> };

export const DepotInfo = ({ info }: Props) => {
  const phone = info.phone ?? '';
  const onCopyPhone = () => copyAndTell(phone, t('copied'));
  // The tracking goes out first, with fixed values for product and party, so the tap is reported
  // whatever comes of the dialling.
  const onCallDepot = () => {
    GeneralTracking.trackingCallOnMyBookings('LCL', 'Depot Admin');
    onDialCall(phone);
  };
  return (
    <View style={blockStyles.block}>
      <View style={blockStyles.lines}>
        <InfoLine medium>{info.firstText}</InfoLine>
        <InfoLine medium>{info.secondText}</InfoLine>
        <View style={blockStyles.row}>
          <InfoLine>{phone}</InfoLine>
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityLabel={`${spoken('copy')} ${phone}`}
            hitSlop={14}
            onPress={onCopyPhone}
            testID="copyDepotPhone"
          >
            <Icons.CopyIcon fill={Colors.yellowChat} />
          </TouchableOpacity>
        </View>
      </View>
      <RoundButton
        accessibilityLabel={commonTranslate('customer_app', 'textCall')}
        onPress={onCallDepot}
        testID="callDepot"
      >
        <Icons.WhatsAppBig />
      </RoundButton>
    </View>
  );
};
