/*
 * Draws the recipient, phone, address and note for the returned papers, to be typed, filled in by
 * FillUserInfoButton or picked on the location screen. useAddressForm holds the values and marks;
 * the controls here show them and report edits through change. The parent gets only getValues,
 * through the ref, and calls it on Confirm and before it hides the form. Server settings decide
 * what can be changed.
 */
import { openRoute } from '@common/navigation/navigation';
import { Modules } from '@common/navigation/routes';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { Image } from '@common/ui/Image';
import { NormalText } from '@common/ui/Text';
import { getPlaceDetails } from '@vehicle/features/createBooking/returnAddress/getPlaceDetails';
import { translate } from '@vehicle/translate';
import { Images } from '@vehicle/ui/images';
import { type Ref, useEffect, useImperativeHandle } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { FieldText, Frame } from '../Field';
import { FillUserInfoButton } from './FillUserInfoButton';
import { Input } from './Input';
import { OptionalNoteToDriver } from './OptionalNoteToDriver';
import { PhoneRow } from './PhoneRow';
import { useAddressForm } from './useAddressForm';

/**
 * Taken from the hook's own return type, so the two cannot drift apart.
 */
export type AddressFormHandle = Pick<ReturnType<typeof useAddressForm>, 'getValues'>;

type AddressFormProps = {
  ref?: Ref<AddressFormHandle>;
  isEditable: boolean;
  navigateFromDetail: boolean;
  scrollToBottom: () => void;
};

/** Where the signed documents are sent by express mail. */
export const DocumentReturnAddressForm = ({
  ref,
  isEditable,
  navigateFromDetail,
  scrollToBottom,
}: AddressFormProps) => {
  const dispatch = useAppDispatch();
  const settings = useAppSelector(({ setting }) => setting.serverConfig);
  const { hasSource, country, values, marks, addressComponents, change, getValues } =
    useAddressForm(isEditable, navigateFromDetail);
  // Without a dependency list the handle is renewed after each render, so the parent gets the
  // getValues of the latest one.
  useImperativeHandle(ref, () => ({ getValues }));
  // Runs once per mount, so a form that was hidden and is shown again asks anew.
  useEffect(() => {
    dispatch(getPlaceDetails({ navigateFromDetail }));
  }, []);
  // Stands below the hooks, which React needs to run in the same order on each render. A read-only
  // form without a source draws nothing, not even its heading.
  if (!hasSource && !isEditable) return null;

  const { address, latitude, longitude } = values;
  // Editing needs both the screen's permission and the server's setting; if the setting is
  // missing, the form is locked.
  const canChange = isEditable && Boolean(settings.document_return_address?.enabled);
  // City, state and postal code open only once there is an address, and stay locked while the
  // grey-out setting is on.
  const canChangeArea =
    canChange && !settings.enable_grey_out_on_document_return && Boolean(address);
  // Tells the location screen and the fill button which of the two flows they were opened from.
  const from = navigateFromDetail
    ? 'DOCUMENT_RETURN_SCREEN_BOOKING_DETAIL'
    : 'DOCUMENT_RETURN_SCREEN_STEP_TWO';

  const onPressAddress = () => {
    // The location screen gets a starting place only when the address and both coordinates are
    // there; otherwise location is undefined.
    const isPlaced = address && latitude && longitude;
    const location = isPlaced ? { latitude, longitude, address, addressComponents } : undefined;
    openRoute(Modules.LOCATION_PROVIDER, { from, location });
  };
  // The name follows canChange, the three area fields the stricter canChangeArea. With editing
  // enabled but no address yet, the name can be typed while the city is locked.
  const field = (key: 'name' | 'city' | 'state' | 'postalCode') => ({
    value: values[key],
    isEditable: key === 'name' ? canChange : canChangeArea,
    forceError: marks[key],
    onChangeText: (text: string) => change(key, text),
  });

  return (
    <View style={styles.block} testID="ll_document_return_info">
      <View style={styles.header}>
        <Image source={Images.documentReturn} resizeMode="contain" style={styles.picture} />
        <NormalText medium size={16} accessibilityRole="header" style={styles.title}>
          {translate('expressMailDocumentsTo')}
        </NormalText>
      </View>
      {canChange && (
        <FillUserInfoButton
          name={values.name}
          phone={values.phone}
          countryCode={country}
          from={from}
          onFill={(name, phone) => {
            // Name and phone arrive together but go through change one key at a time, the same way
            // as typed text.
            change('name', name);
            change('phone', phone);
          }}
        />
      )}
      <Input {...field('name')} placeholder="name" testID="tv_recipient_name" />
      <PhoneRow
        {...values.phone}
        isEditable={canChange}
        countryCode={country}
        forceError={marks.phone}
        onChange={(phone) => change('phone', phone)}
      />
      <Pressable
        accessibilityRole="button"
        disabled={!canChange}
        onPress={onPressAddress}
        testID="tv_address"
      >
        <Frame isEditable={canChange} hasError={marks.address} testID="tv_address">
          <FieldText value={address} placeholder={translate('address')} />
        </Frame>
      </Pressable>
      <Input {...field('city')} placeholder="city" testID="edt_city" />
      <Input {...field('state')} placeholder="stateProvinceRegion" testID="edt_state" />
      <Input {...field('postalCode')} placeholder="postalCode" testID="tv_postal_code" />
      <OptionalNoteToDriver
        value={values.optionalNoteToDriver}
        isEditable={canChange}
        onChangeText={(text) => change('optionalNoteToDriver', text)}
        scrollToBottom={scrollToBottom}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  block: {
    gap: 10,
    padding: 20,
    paddingBottom: 0,
    borderTopWidth: 6,
    borderTopColor: Colors.greyThree,
  },
  header: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  picture: { width: 32, height: 32 },
  title: { flex: 1 },
});
