/*
 * Gathers the optional parts of step two in one card that is either folded or open. Folded, it
 * shows a title with the number of chosen options and a hint; the chevron and the hint dispatch
 * the same action. That sets a flag in the createBooking slice, getIsExpanded turns true, and the
 * card renders its sections instead. The sections are not mounted before that, so none of their
 * effects run while the card is folded.
 */
import { Icons } from '@common/icons/Icons';
import { useIsBpUser } from '@common/state/business';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import type { RootState } from '@common/state/types';
import { Colors } from '@common/ui/colors';
import { Image } from '@common/ui/Image';
import { NormalText } from '@common/ui/Text';
import { setMoreOptionsExpanded } from '@vehicle/features/createBooking/state/createBookingSlice';
import {
  useVehicleSelector,
  type VehicleState,
} from '@vehicle/features/createBooking/state/selectors';
import { translate } from '@vehicle/translate';
import { CardHeader, CardWrapper } from '@vehicle/ui/Card';
import { Images } from '@vehicle/ui/images';
import { StyleSheet, TouchableOpacity } from 'react-native';
import { NoteAndAttachments } from '../attachments/NoteAndAttachments';
import { ExtraServices } from '../extras/Services';
import { Reimbursements } from '../reimbursements/Reimbursements';
import { SpecialBadges, VehicleBadges } from './Badges';
import { DocumentReturn } from './DocumentReturn';

/**
 * Either source opens the card: the customer's press, or extra services that ask for it by
 * auto_expand_more_options_reimbursement. Since the two are joined by OR, setting the flag to
 * false would not fold a card that the services hold open.
 */
const getIsExpanded = ({ createBooking }: VehicleState) =>
  Boolean(
    createBooking.isMoreOptionsExpended ||
      createBooking.extraServices?.auto_expand_more_options_reimbursement,
  );
const getChosenCount = ({ createBooking }: VehicleState) => createBooking.countMoreSectionSelected;
/**
 * dynamic_texts and show_more_text may be missing; the hint is then undefined, and the button
 * falls back to the title as its accessibility label.
 */
const getHint = ({ setting }: RootState) =>
  setting.serverConfig.dynamic_texts?.show_more_text?.text;

const MoreOptionsDescription = ({ onPress }: { onPress: () => void }) => {
  const isBusiness = useIsBpUser();
  const hint = useAppSelector(getHint);
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={hint || translate('moreOptions')}
      onPress={onPress}
      style={styles.hint}
    >
      {isBusiness && (
        <Image source={Images.bpServicesIcon} resizeMode="contain" style={styles.icon} />
      )}
      <NormalText italic size={14} color={Colors.dimGray} style={styles.text}>
        {hint}
      </NormalText>
    </TouchableOpacity>
  );
};

/** What fewer customers need. Once opened, it stays open. */
export const MoreSection = () => {
  const dispatch = useAppDispatch();
  const isExpanded = useVehicleSelector(getIsExpanded);
  const number = useVehicleSelector(getChosenCount);
  const expand = () => dispatch(setMoreOptionsExpanded({ value: true }));

  if (!isExpanded) {
    // A count of 0 or none gives the plain title; 3 gives the text of "moreOptions%dselected" with
    // the number 3.
    return (
      <CardWrapper>
        <CardHeader
          title={number ? translate('moreOptions%dselected', { number }) : translate('moreOptions')}
          icon={<Icons.ChevronDown />}
          onPressIcon={expand}
          containerStyle={styles.collapsed}
          testID="ic_more"
        />
        <MoreOptionsDescription onPress={expand} />
      </CardWrapper>
    );
  }
  return (
    <CardWrapper>
      <CardHeader title={translate('moreOptions')} />
      <DocumentReturn />
      <ExtraServices />
      <VehicleBadges />
      <SpecialBadges />
      <Reimbursements />
      <NoteAndAttachments />
    </CardWrapper>
  );
};

const styles = StyleSheet.create({
  collapsed: { justifyContent: 'space-between' },
  hint: { flexDirection: 'row', alignItems: 'center', gap: 10, padding: 15 },
  icon: { width: 22, height: 17 },
  text: { flex: 1 },
});
