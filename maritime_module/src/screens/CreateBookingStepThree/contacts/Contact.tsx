/*
 * Draws one end of the route: a stop icon with its line, the address or port, and, at a door, the
 * fields for the person met there. It holds no state of its own. Values and errors are read from
 * the form passed in, and changes go back through that form or through the section's callbacks,
 * tagged with the side they belong to. The right to edit is looked up per side and locks the
 * buttons, name, phone and note of that side together.
 */
import { Icons } from '@common/icons/Icons';
import type { UserInfo } from '@common/state/types';
import { Button } from '@common/ui/Button';
import { Text } from '@common/ui/Text';
import { isAddMe, isLoggedUser } from '@maritime/core/utils';
import { useEditFields } from '@maritime/state/bookingDetail/editHooks';
import { useUser } from '@maritime/state/serverConfig/hooks';
import { translate } from '@maritime/translate';
import { MaritimeColors } from '@maritime/ui/colors';
import { Keyboard, StyleSheet, View } from 'react-native';
import { fields } from '../components/fields';
import { StopLine } from '../components/StopLine';
import { textStyle } from '../components/textStyles';
import type { ContactForm, Side } from './contactForm';
import { PrefixPhoneField, TextInputField } from './inputs';
import { LocationDetail } from './LocationDetail';
import type { PhoneParts } from './phoneBook';

/**
 * Shared by the icon, the connecting line and the minimum height of the address, so the text stays
 * level with its icon. Change it here and not in one of the three.
 */
const STOP = { width: 40, height: 40 };

/**
 * The address, port and city may be missing; which of them is used depends on whether this end is
 * a door or a port.
 */
type ContactProps = {
  nameKeyForm: Side;
  formControl: ContactForm;
  isD2D: boolean;
  address?: string | null;
  portName?: string | null;
  cityName?: string | null;
  onPressAddMe: (side: Side, user: UserInfo) => void;
  onPressPhoneContact: (side: Side) => void;
  setPhoneField: (side: Side, parts: PhoneParts) => void;
};

/**
 * Keeps test ids apart when both ends are on the screen: 'edt_phone' becomes 'edt_phoneFrom' for
 * pickData and 'edt_phoneTo' for desData.
 */
const idOf = (name: string, side: Side) => `${name}${side === 'pickData' ? 'From' : 'To'}`;

type FillButtonProps = { title: string; disabled: boolean; onPress: () => void; testID: string };

/**
 * The disabled styles repeat the enabled ones, so the only sign of a disabled button is the 0.4
 * opacity on its container.
 */
const FillButton = (button: FillButtonProps) => (
  <Button
    {...button}
    btnType="secondary"
    hitSlop={{ top: 6, bottom: 6 }}
    containerStyle={button.disabled && styles.dimmed}
    buttonStyle={styles.button}
    titleStyle={[textStyle.labelMedium, styles.buttonTitle]}
    disabledStyle={styles.button}
    disabledTitleStyle={styles.buttonTitle}
  />
);

/**
 * Calling code and number are two form fields inside one drawn box. An error in either reddens the
 * whole box, and the inner input drops its own border so that no second frame shows. A number that
 * arrives with its code is written to both fields through setPhoneField, with the side added here.
 */
const PhoneBlock = ({
  nameKeyForm: side,
  formControl,
  setPhoneField,
  editable,
}: ContactProps & { editable: boolean }) => {
  // Nothing else would tell why a contact that was kept without a calling code can't be confirmed.
  const isError =
    formControl.hasError(`${side}.contactPhone`) || formControl.hasError(`${side}.contactDialCode`);
  return (
    <View style={styles.row}>
      <Icons.PhoneRightIcon />
      <View
        style={[fields.box, styles.phone, !editable && fields.locked, isError && styles.redBorder]}
      >
        <PrefixPhoneField
          control={formControl}
          name={`${side}.contactDialCode`}
          isError={isError}
          editable={editable}
          testID={idOf('btn_dialCode', side)}
        />
        <TextInputField
          control={formControl}
          name={`${side}.contactPhone`}
          placeholder={translate('phoneNumber')}
          keyboardType="number-pad"
          editable={editable}
          setPhoneField={(parts) => setPhoneField(side, parts)}
          inputContainerStyle={styles.frameless}
          testID={idOf('edt_phone', side)}
        />
      </View>
    </View>
  );
};

const ContactFields = (props: ContactProps) => {
  const { nameKeyForm: side, formControl, address, onPressAddMe, onPressPhoneContact } = props;
  const user = useUser();
  const { pickupContact, destinationContact } = useEditFields();
  // The two ends can be locked separately, so a booking under edit may allow a new recipient while
  // the pickup contact stays fixed.
  const editable = side === 'pickData' ? pickupContact : destinationContact;
  // Needs a logged user, and is false once isAddMe holds for this side's current values and that
  // user. It is worked out on each render, so typing over the contact can enable the button again.
  const canAddMe = isLoggedUser(user) && !isAddMe({ ...formControl.values[side], user });

  return (
    <>
      <View style={styles.buttons}>
        <FillButton
          title={translate('addMe')}
          disabled={!editable || !canAddMe}
          onPress={() => {
            // The user goes along as an argument, and the section turns it into form values.
            onPressAddMe(side, user);
            Keyboard.dismiss();
          }}
          testID={idOf('btn_addMe', side)}
        />
        <FillButton
          title={translate('phoneContacts')}
          disabled={!editable}
          onPress={() => onPressPhoneContact(side)}
          testID={idOf('btn_phoneContacts', side)}
        />
      </View>
      <View style={styles.row}>
        <Icons.UserIcon2 />
        <TextInputField
          control={formControl}
          name={`${side}.contactName`}
          placeholder={translate('recipientName')}
          editable={editable}
          testID={idOf('edt_name', side)}
        />
      </View>
      <PhoneBlock {...props} editable={editable} />
      <View style={styles.row}>
        <Icons.LocationThreePathIcon />
        <LocationDetail
          control={formControl}
          name={`${side}.locationDetail`}
          placeholder={translate('locationDetail')}
          type={side === 'pickData' ? 'Pickup' : 'Des'}
          address={address ?? ''}
          editable={editable}
          testID={idOf('btn_note', side)}
        />
      </View>
    </>
  );
};

/**
 * The double negation turns an empty name into false. React Native does not accept a bare string,
 * even an empty one, directly inside a View.
 */
const PortLines = ({ portName, cityName }: ContactProps) => (
  <>
    {!!portName && <Text size={15}>{`${translate('port')} ${portName}`}</Text>}
    {!!cityName && (
      <Text size={12} color={MaritimeColors.warmGreyTwo}>
        {cityName}
      </Text>
    )}
  </>
);

/** One end of the shipment, and who is met there. */
export const Contact = (props: ContactProps) => {
  const isPickup = props.nameKeyForm === 'pickData';
  // Only the pickup of a shipment that is not door to door is a port, shown without contact
  // fields. This has to agree with findErrors, which skips pickData in the same case; otherwise
  // the customer could be held up by errors in fields that are not drawn.
  const isDoor = props.isD2D || !isPickup;
  const icon = isPickup ? (
    <Icons.FromIcon {...STOP} content={translate('FR')} />
  ) : (
    <Icons.ToIcon {...STOP} content={translate('TO')} />
  );
  return (
    <View style={styles.side}>
      <StopLine icon={icon} size={STOP.width} isFirst={isPickup} isLast={!isPickup} />
      <View style={[styles.content, isPickup && styles.spaced]}>
        <View style={styles.address}>
          {isDoor ? <Text size={15}>{props.address}</Text> : <PortLines {...props} />}
        </View>
        {isDoor && <ContactFields {...props} />}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  side: { flexDirection: 'row', gap: 6 },
  content: { flex: 1, gap: 8 },
  spaced: { paddingBottom: 20 },
  address: { minHeight: STOP.height, justifyContent: 'center' },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 8 },
  button: { paddingVertical: 7, borderRadius: 6, borderColor: MaritimeColors.grass },
  buttonTitle: { color: MaritimeColors.grassTwo },
  dimmed: { opacity: 0.4 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  phone: { flex: 1, overflow: 'hidden' },
  redBorder: { borderColor: MaritimeColors.tomato },
  frameless: { borderWidth: 0, borderRadius: 0 },
});
