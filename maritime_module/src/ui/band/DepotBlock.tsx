/*
 * Shows the departure depot in the band: a logo, the depot's name, its contact person and a phone
 * number that can be tapped. The depot and the booking's status come from state hooks, and without
 * a depot nothing is drawn. Name, person and number may be missing one by one; the name's line
 * stays, the other two drop out. Both ways to call go through `openCall` with the same number.
 */
import { commonTranslate } from '@common/i18n/translate';
import { Icons } from '@common/icons/Icons';
import { Colors } from '@common/ui/colors';
import { Image } from '@common/ui/Image';
import { Touchable } from '@common/ui/Touchable';
import { HEADER_STATUS } from '@maritime/core/constants';
import { openCall } from '@maritime/core/phoneLinks';
import { useDepartureDepot, useHeaderStatusId } from '@maritime/state/bookingDetail/hooks';
import { translate } from '@maritime/translate';
import { StyleSheet, View } from 'react-native';
import { Images } from '../images';
import { BandText, commonStyle, RoundButton } from './parts';

export const DepotBlock = () => {
  const depot = useDepartureDepot();
  // Takes away the round button alone; the number in the text can still be tapped on a cancelled
  // booking.
  const isCanceled = useHeaderStatusId() === HEADER_STATUS.CANCELED;
  // Stands below both hooks, since React needs them to run in the same order on each render, with
  // or without a depot.
  if (!depot) return null;

  // `phone` is a constant, so the checks below also hold inside the press handlers, and `openCall`
  // gets a string that is not empty.
  const { cyName, picName, picPhoneNumber: phone } = depot;
  return (
    <View style={[commonStyle.block, commonStyle.row]} testID="block_depot">
      <View style={commonStyle.passive}>
        <Image source={Images.vesk} resizeMode="contain" style={styles.logo} />
      </View>
      <View style={commonStyle.lines}>
        <BandText medium style={styles.name}>
          {`${translate('depot')} ${cyName ?? ''}`}
        </BandText>
        {picName ? <BandText medium>{picName}</BandText> : null}
        {phone ? (
          <Touchable hitSlop={10} onPress={() => openCall(phone)}>
            <BandText>{phone}</BandText>
          </Touchable>
        ) : null}
      </View>
      {phone && !isCanceled ? (
        <RoundButton
          accessibilityLabel={commonTranslate('customer_app', 'textCall')}
          onPress={() => openCall(phone)}
          testID="btn_call_depot"
        >
          <Icons.WhatsAppBig />
        </RoundButton>
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  logo: { width: 42, height: 42, borderRadius: 21, backgroundColor: Colors.white },
  name: { fontStyle: 'italic' },
});
