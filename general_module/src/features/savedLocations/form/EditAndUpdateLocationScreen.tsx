/*
 * Hosts the form that adds or edits a saved location, and carries out saving, deleting and linking
 * to a booking's stop. A submit goes through `onSubmit` to the add or update operation, then to
 * `handleAfterSubmit`, which links, leaves or stays depending on who opened the form. Failures end
 * in one error dialog and leave the form open for another try. The id of a finished save is
 * remembered between tries, so the steps can be repeated.
 */
import { Icons } from '@common/icons/Icons';
import { useBackRN } from '@common/navigation/navigation';
import { saveLocation } from '@common/state/actions';
import { useAppDispatch } from '@common/state/store';
import type { Id } from '@common/state/types';
import { DialogV1 } from '@common/ui/DialogV1';
import { Header } from '@common/ui/Header';
import { Colors } from '@general/core/colors';
import { EDIT_UPDATE_ENUM, LOCATION_STACK, useGeneralParams } from '@general/core/navigation';
import { translate } from '@general/translate';
import { Placeholder } from '@general/ui/Placeholder';
import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAddressFromNative, useLoading, useOpener } from '../hooks';
import { onEditAddressFieldOnMyLocationFromNative, resetNativeLocation } from '../locationsSlice';
import {
  addLocation,
  deleteLocation,
  failureText,
  updateContactLocation,
  updateLocation,
} from '../operations';
import { positionOf } from '../records';
import type { SavedLocationRecord } from '../types';
import { ModifyLocationForm } from './ModifyLocationForm';

export const EditAndUpdateLocationScreen = () => {
  const dispatch = useAppDispatch();
  const screen = useNavigation();
  const { goBack } = useBackRN();
  const { type, data } = useGeneralParams<'AddEditScreen'>();
  const { navigateFrom, stack } = useOpener();
  // Both are kept: what is saved may still have to be linked to its stop.
  const [stopId] = useState(useAddressFromNative()?.locationId);
  // Holds the id once a save has succeeded. If adding gives id 7 and linking then fails, the next
  // submit updates 7 and doesn't add a second location. Nothing drawn depends on it, so a ref is
  // enough.
  const savedId = useRef<Id>(undefined);
  const isLoading = useLoading();
  // The text stays while the dialog fades.
  const [error, setError] = useState({ isVisible: false, text: '' });
  const [isAskingToDelete, setAskingToDelete] = useState(false);

  const isEdit = type === EDIT_UPDATE_ENUM.EDIT;
  // True when the form was opened as the first screen of its stack, which decides whether it links
  // and leaves after a save.
  const isFirstScreen = stack === LOCATION_STACK.ADD_EDIT_SCREEN;

  // The phone's back button may have closed the form while its request was on the way.
  const leave = () => {
    if (screen.isFocused()) goBack();
  };
  // A failure without a text opens no dialog, since an empty one would tell the user nothing.
  const tell = (text: string) => {
    if (text) setError({ isVisible: true, text });
  };

  // Links the saved location to the stop on the server first, and only then puts the contact into
  // the shared state and leaves. On a failure the form stays open, with the location already
  // saved.
  const linkToStop = async (id: Id, location?: SavedLocationRecord | null) => {
    const contactId = location?.id ?? undefined;
    const outcome = await dispatch(updateContactLocation({ locationId: id, contactId }));
    if (!updateContactLocation.fulfilled.match(outcome)) return tell(failureText(outcome));
    const contact = { contact_id: contactId, location_name: location?.location_name ?? undefined };
    dispatch(saveLocation({ id, contact }));
    leave();
  };

  // The address held from the native side is cleared first, whatever follows. Opened from a
  // booking's detail, the form leaves only through a successful link, which needs the first screen
  // and a stop. Opened from `PickAddressStep1`, it leaves only as the first screen; for other
  // openers it leaves at once.
  const handleAfterSubmit = async (location?: SavedLocationRecord | null) => {
    dispatch(resetNativeLocation());
    if (navigateFrom === 'FTLBookingDetail') {
      if (isFirstScreen && stopId) await linkToStop(stopId, location);
    } else if (navigateFrom !== 'PickAddressStep1' || isFirstScreen) {
      leave();
    }
  };

  const onSubmit = async (record: SavedLocationRecord) => {
    const position = positionOf(record);
    // A record without a position is not sent at all.
    if (!position) return;
    const id = savedId.current;
    const save = isEdit || id ? updateLocation : addLocation;
    // The order of the spreads matters: the checked position replaces the record's own, and a
    // remembered id comes last so that it wins. On a first try there is no such id and nothing is
    // added.
    const outcome = await dispatch(save({ ...record, ...position, ...(id && { id }) }));
    if (save.fulfilled.match(outcome)) {
      savedId.current = outcome.payload?.id ?? undefined;
      return handleAfterSubmit(outcome.payload);
    }
    // This code is what a rejected save carries when the name is taken; other failures get their
    // text from `failureText`.
    const isNameInUse = outcome.payload === '422';
    tell(isNameInUse ? translate('locationNameAlreadyInUse...') : failureText(outcome));
  };

  // Also ends a successful deletion. The address action goes out without a payload before the form
  // is left.
  const onBackPress = () => {
    dispatch(onEditAddressFieldOnMyLocationFromNative());
    leave();
  };

  const onDelete = async () => {
    // A location that was never saved has no id, so there is nothing to delete.
    if (!data?.id) return;
    // The question closes before the request starts, so a failure's dialog doesn't meet it on the
    // screen.
    setAskingToDelete(false);
    const outcome = await dispatch(deleteLocation(data.id));
    if (deleteLocation.fulfilled.match(outcome)) onBackPress();
    else tell(failureText(outcome));
  };

  const keep = () => setAskingToDelete(false);
  const hideError = () => setError({ ...error, isVisible: false });

  return (
    <View style={styles.screen} testID="location_form">
      <Header
        title={translate(isEdit ? 'editLocation' : 'addLocation')}
        onBackPress={onBackPress}
        RightIcon={
          isEdit && (
            <View accessibilityLabel={translate('delete')}>
              <Icons.Dustbin />
            </View>
          )
        }
        onRightIconPress={() => setAskingToDelete(true)}
        rightIconTestID="btn_delete_location"
      />
      <ModifyLocationForm data={data} onSubmit={onSubmit} />
      {isLoading && <Placeholder />}
      <DialogV1
        isVisible={isAskingToDelete}
        icon={<Icons.DustbinLocation />}
        description={translate('locationWillBeDeleted')}
        leftButtonTitle={translate('back')}
        rightButtonTitle={translate('delete')}
        onLeftBtnPress={keep}
        onRightBtnPress={onDelete}
        onBackdropPress={keep}
        onRequestClose={keep}
      />
      <DialogV1
        isVisible={error.isVisible}
        icon={<Icons.MyLocationDuplicate />}
        description={error.text}
        removeFooter
        onBackdropPress={hideError}
        onRequestClose={hideError}
      />
    </View>
  );
};

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: Colors.white } });
