/*
 * Draws one stop of the contacts card: address, note, shortcuts for filling in, name, phone and
 * the choice of payer. The parts share the `form` object and a `position`; each reads its row with
 * `useRow` and writes back through the form or through the operations, so no values are passed
 * between them. `LocationBlocks` puts them together, and just the country picker is left to the
 * parent, which has one for all stops.
 */
import { Icons } from '@common/icons/Icons';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { RadioButton } from '@common/ui/RadioButton';
import { markInvalid } from '@common/ui/spoken';
import { NormalText } from '@common/ui/Text';
import { useVehicleSelector } from '@vehicle/booking/hooks/store';
import { openLayer, resetLayer } from '@vehicle/core/appSlice';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import { getLocationSize } from '@vehicle/features/createBooking/state/selectors';
import { translate } from '@vehicle/translate';
import { AddressAndIcon } from '@vehicle/ui/AddressAndIcon';
import { getIconStyle } from '@vehicle/ui/stopBadge';
import type { ComponentRef, Ref } from 'react';
import { StyleSheet, TextInput, TouchableOpacity, View } from 'react-native';
import { type FormState, useIsPayer, useRow } from './formState';
import { editContact, onPressAddMe, onPressPhoneContacts } from './operations';
import { PhoneBlock } from './PhoneBlock';
import { fields, getIconColor, ICON_SIZE } from './styles';

/**
 * `form` is the same object for all stops; `position` picks the row, with 0 for the pickup.
 */
type FieldProps = { form: FormState; position: number };

const LocationDetail = ({ form, position }: FieldProps) => {
  const dispatch = useAppDispatch();
  const { description } = useRow(form, position);
  // Called by the note layer with the finished text. The note goes into the form, not the store,
  // and the layer is then closed from here.
  const onSave = (note: string) => {
    form.setRow(position, { description: note });
    dispatch(resetLayer());
  };
  // The layer gets the note as it stands at the press; later text comes back through `onSave`
  // alone. The badge is 'FR' for position 0 and 'TO' for any other, unlike the numbered badges of
  // the card.
  const open = () =>
    dispatch(
      openLayer({
        name: LAYER_NAME.LOCATION_NOTE,
        childProps: {
          note: description,
          position,
          placeholder: translate('locationDetail'),
          iconLabel: position === 0 ? 'FR' : 'TO',
          allowCloseByPressBack: false,
          onSave,
        },
      }),
    );
  // An empty note shows the translated hint in grey italics instead, so the box is never blank and
  // can still be recognised as something to press.
  return (
    <View style={fields.row}>
      <Icons.LocationThreePathIcon />
      <TouchableOpacity
        accessibilityRole="button"
        onPress={open}
        style={fields.box}
        testID="tv_note"
      >
        <NormalText
          size={14}
          italic={!description}
          color={description ? undefined : Colors.gray1}
          numberOfLines={1}
          style={styles.shrink}
        >
          {description || translate('locationDetail')}
        </NormalText>
      </TouchableOpacity>
    </View>
  );
};

type ButtonProps = {
  /**
   * A translation key, not the text itself.
   */
  label: 'addMe' | 'phoneContacts';
  disableButton?: boolean;
  onPress: () => void;
  testID: string;
};

/**
 * Icon and text take their colour from the same function, so that they change together when the
 * button is disabled.
 */
const Button = ({ label, disableButton = false, onPress, testID }: ButtonProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    disabled={disableButton}
    hitSlop={5}
    onPress={onPress}
    style={[fields.row, styles.button]}
    testID={testID}
  >
    <Icons.CirclePlusIcon
      viewBox="0 0 28 28"
      width={ICON_SIZE}
      height={ICON_SIZE}
      fill={getIconColor(disableButton)}
    />
    <NormalText size={14} color={getIconColor(disableButton)}>
      {translate(label)}
    </NormalText>
  </TouchableOpacity>
);

const AddMeButton = ({ form, position }: FieldProps) => {
  const dispatch = useAppDispatch();
  // All three must match before the button is disabled. The customer's own name and number with
  // another dial code still leave "Add Me" on offer, as do the right number and a changed name.
  const { matchUsername, matchPhone, matchDialCode } = useRow(form, position);
  return (
    <Button
      label="addMe"
      disableButton={matchUsername && matchPhone && matchDialCode}
      onPress={() => dispatch(onPressAddMe(form, position))}
      testID="btn_add_me"
    />
  );
};

const RecipientName = ({ form, position }: FieldProps) => {
  const dispatch = useAppDispatch();
  // The flag is absent on an untouched row, which counts as unchecked: an empty name is not marked
  // before the customer has typed or tried to confirm.
  const { recipientName, isNameChecked = false } = useRow(form, position);
  // Typing sets the flag as well, so a name that is typed and then deleted is marked at once, and
  // the first new letter takes the mark off.
  const isMissing = isNameChecked && !recipientName;
  return (
    <View style={fields.row}>
      <Icons.UserIcon2 />
      <View style={[fields.box, isMissing && fields.error]} testID="name_box">
        <TextInput
          accessibilityLabel={translate('recipientName')}
          {...markInvalid(isMissing)}
          autoCapitalize="words"
          autoCorrect={false}
          value={recipientName}
          placeholder={translate('recipientName')}
          placeholderTextColor={Colors.gray1}
          onChangeText={(text) =>
            dispatch(editContact(form, position, { recipientName: text, isNameChecked: true }))
          }
          style={[fields.input, !recipientName && fields.italic]}
          testID="text_recipient_name"
        />
      </View>
    </View>
  );
};

const ResponsiblePayment = ({ form, position }: FieldProps) => {
  // Read before the early return below, as hooks must run on each render.
  const isPayer = useIsPayer(form, position);
  // Asked if the booking does not hide the question and there are at least two stops; with a
  // single one there would be nobody to choose between.
  const isAsked = useVehicleSelector(
    (vehicle) => !vehicle.createBooking.hideResponseForPayment && getLocationSize(vehicle) > 1,
  );
  if (!isAsked) return null;
  return (
    <RadioButton
      checked={isPayer}
      size={ICON_SIZE}
      title={translate('responsibleForPayment')}
      titleStyle={styles.payerTitle}
      containerStyle={styles.button}
      onPress={() => form.setPayer(position)}
    />
  );
};

/**
 * The mounted `View` itself, not its props. `ContactsForm` keeps these and passes the first
 * incomplete one on.
 */
export type Block = ComponentRef<typeof View>;

type LocationBlocksProps = FieldProps & {
  ref: Ref<Block>;
  /**
   * The address as text, ready to show.
   */
  address: string;
  label: string;
  /** No line leads on from its badge. */
  isLast: boolean;
  /**
   * Gets the position because the parent's picker has to know whose dial code it is changing.
   */
  openCountryPicker: (position: number) => void;
};

/** One stop, and who is to be met there. */
export const LocationBlocks = ({
  ref,
  form,
  position,
  address,
  label,
  isLast,
  openCountryPicker,
}: LocationBlocksProps) => {
  const dispatch = useAppDispatch();
  // "Add Me" copies the customer's own details, so it is offered just to a user with an ID. The
  // phone book needs no account and is there for everybody.
  const isLogin = useAppSelector(({ user }) => Boolean(user.id));
  // The dashed line comes first and is positioned absolutely, so it takes up no room in the
  // layout. `contact_0`, `contact_1` and so on let tests limit a search to one stop.
  return (
    <View ref={ref} style={styles.block} testID={`contact_${position}`}>
      {!isLast && (
        <View style={styles.line}>
          <View style={styles.dashes} />
        </View>
      )}
      <AddressAndIcon
        {...getIconStyle({ label })}
        iconTestID="txt_pl_location"
        address={address}
        addressTestID="txt_location_name"
      />
      <View style={styles.fields}>
        <LocationDetail form={form} position={position} />
        <View style={styles.buttons}>
          {isLogin && <AddMeButton form={form} position={position} />}
          <Button
            label="phoneContacts"
            onPress={() => dispatch(onPressPhoneContacts(form, position))}
            testID="btn_phone_contacts"
          />
        </View>
        <RecipientName form={form} position={position} />
        <PhoneBlock
          form={form}
          position={position}
          onPressPrefix={() => openCountryPicker(position)}
        />
        <ResponsiblePayment form={form} position={position} />
      </View>
    </View>
  );
};

/**
 * The line starts at 24 and runs to the bottom of the block, through its 20 of bottom padding, and
 * so reaches the next stop. Its window is 1 wide over a box of 3, which leaves the left border in
 * view and cuts off the right one. `fields` is set in by 34 to stay clear of it. The buttons may
 * wrap, since translated labels and large text can be too wide for one row.
 */
const styles = StyleSheet.create({
  block: { marginHorizontal: 15, paddingBottom: 20 },
  // iOS dashes only a border on all four sides, so a window shows one side of a box.
  line: { position: 'absolute', top: 24, bottom: 0, left: 11.5, width: 1, overflow: 'hidden' },
  dashes: { flex: 1, width: 3, borderWidth: 1, borderStyle: 'dashed', borderColor: Colors.gray1 },
  fields: { gap: 10, marginTop: 10, marginLeft: 34 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16 },
  button: { minHeight: 32 },
  shrink: { flexShrink: 1 },
  payerTitle: { flexShrink: 1, marginLeft: 8, fontSize: 14 },
});
