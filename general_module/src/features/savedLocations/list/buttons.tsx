/*
 * Holds the buttons under the list: add, edit, and set for an opener that waits. Edit and set work
 * on the chosen row, whose full record is fetched at the press, under the app's loading layer,
 * before it goes to the form or to the hand-over. A failed fetch, or a screen left in the
 * meantime, ends the action there.
 */
import { Icons } from '@common/icons/Icons';
import { useAppDispatch } from '@common/state/store';
import { Button } from '@common/ui/Button';
import { setAppLoading } from '@general/core/appSlice';
import { EDIT_UPDATE_ENUM, useGeneralNavigation, useGeneralParams } from '@general/core/navigation';
import { translate } from '@general/translate';
import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { useSelectedLocationId } from '../hooks';
import { setSelectedId } from '../locationsSlice';
import { getLocationDetail } from '../operations';
import type { SavedLocationRecord } from '../types';
import { handOverLocation } from './handOver';

/** Does something with the whole record of the chosen row, which the list doesn't hold. */
const useChosenRecord = () => {
  const dispatch = useAppDispatch();
  const screen = useNavigation();
  const selectedId = useSelectedLocationId();

  const withRecord = async (use: (record: SavedLocationRecord) => void) => {
    // The buttons are disabled in this case too; the check also narrows the type for the request.
    if (selectedId === null) return;
    dispatch(setAppLoading(true));
    // The promise of a dispatched async thunk resolves even when the request fails, so the next
    // line takes the loading layer away in either case.
    const outcome = await dispatch(getLocationDetail(selectedId));
    dispatch(setAppLoading(false));
    // False after a failure, and possibly undefined after a success without an object; the check
    // below stops on both.
    const record = getLocationDetail.fulfilled.match(outcome) && outcome.payload?.object;
    // The phone's back button works under the loading layer.
    if (record && screen.isFocused()) use(record);
  };
  return { isChosen: selectedId !== null, withRecord };
};

export const AddNewButton = () => {
  const dispatch = useAppDispatch();
  const { navigate } = useGeneralNavigation();
  return (
    <Button
      type="clear"
      title={translate('newLocation')}
      icon={<Icons.CirclePlus width={16} height={16} />}
      onPress={() => {
        // Adding has nothing to do with the chosen row, so the choice is dropped before the form
        // opens.
        dispatch(setSelectedId(null));
        navigate('AddEditScreen', { type: EDIT_UPDATE_ENUM.ADD });
      }}
      containerStyle={styles.addPlace}
      buttonStyle={styles.add}
      testID="btn_new_location"
    />
  );
};

export const EditButton = ({ btnType = 'primary' }: { btnType?: 'primary' | 'secondary' }) => {
  const { navigate } = useGeneralNavigation();
  const { isChosen, withRecord } = useChosenRecord();
  return (
    <Button
      btnType={btnType}
      size="md"
      title={translate('edit')}
      disabled={!isChosen}
      onPress={() =>
        void withRecord((data) => navigate('AddEditScreen', { type: EDIT_UPDATE_ENUM.EDIT, data }))
      }
      containerStyle={styles.share}
      testID="editBtn"
    />
  );
};

export const EditAndSetButton = ({ navigateFrom }: { navigateFrom?: string | null }) => {
  const dispatch = useAppDispatch();
  const params = useGeneralParams<'MyLocationScreen'>();
  const { isChosen, withRecord } = useChosenRecord();
  // navigateFrom comes last, so it wins over a value of that name in the route's params. The
  // params bring the rest of what the hand-over reads, such as the key and index of the opener's
  // entry.
  const onConfirmLocation = () =>
    void withRecord((record) => dispatch(handOverLocation(record, { ...params, navigateFrom })));
  return (
    <>
      <EditButton btnType="secondary" />
      <Button
        btnType="primary"
        size="md"
        title={translate('set')}
        disabled={!isChosen}
        onPress={onConfirmLocation}
        containerStyle={styles.share}
        testID="setBtn"
      />
    </>
  );
};

const styles = StyleSheet.create({
  addPlace: { alignSelf: 'flex-end' },
  add: { minHeight: 44, paddingHorizontal: 16 },
  share: { flex: 1 },
});
