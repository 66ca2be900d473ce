import { Icons } from '@common/icons/Icons';
import { useAppDispatch } from '@common/state/store';
import { createLatest } from '@common/state/underWay';
import { Button } from '@common/ui/Button';
import { showFailure } from '@general/core/failure';
import { showModuleLoading, whileLoading } from '@general/core/loadingLayer';
import { EDIT_UPDATE_ENUM, useGeneralNavigation, useGeneralParams } from '@general/core/navigation';
import { translate } from '@general/translate';
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useOpener, useSelectedLocationId } from '../hooks';
import { setSelectedId } from '../locationsSlice';
import { getLocationDetail, tellFailure } from '../operations';
import type { SavedLocationRecord } from '../types';
import { handOverLocation } from './handOver';

/** Does something with the whole record of the chosen row, which the list doesn't hold. */
const useChosenRecord = () => {
  const dispatch = useAppDispatch();
  const screen = useNavigation();
  const selectedId = useSelectedLocationId();
  const [latest] = useState(createLatest);

  const withRecord = async (use: (record: SavedLocationRecord) => void) => {
    if (selectedId === null) return;
    // The phone's back button works under the loading layer.
    const isWanted = latest.begin(() => screen.isFocused());
    const load = () => dispatch(getLocationDetail(selectedId));
    const outcome = await whileLoading(dispatch, load, showModuleLoading);
    if (!isWanted()) return;
    if (!getLocationDetail.fulfilled.match(outcome)) return dispatch(tellFailure(outcome));
    const record = outcome.payload?.object;
    if (record) use(record);
    else dispatch(showFailure({}));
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

export const EditAndSetButton = () => {
  const dispatch = useAppDispatch();
  const params = useGeneralParams<'MyLocationScreen'>();
  const { navigateFrom } = useOpener();
  const { isChosen, withRecord } = useChosenRecord();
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
