/*
 * Shows the card on which the customer picks who gets the booking offered. A press in ButtonGroup
 * goes to the chooseDriverType thunk, which gets openList and may call it at once, later or not at
 * all; Content calls the same openList from its own links. The header loads its explanation by
 * itself, so the card does not wait for it.
 */
import { useAppNavigation } from '@common/navigation/navigation';
import { CREATE_STACK } from '@common/navigation/routes';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import type { ServerPopup } from '@common/state/types';
import { useNavigation } from '@react-navigation/native';
import { selectIsEditing } from '@vehicle/core/appSlice';
import { openExplanation } from '@vehicle/features/createBooking/steps/openExplanation';
import { translate } from '@vehicle/translate';
import { CardHeader, CardWrapper } from '@vehicle/ui/Card';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ButtonGroup } from './card/ButtonGroup';
import { Content } from './card/Content';
import { chooseDriverType } from './card/chooseDriverType';
import { loadExplanation } from './explanations';
import type { DriverListParams, DriverListType } from './routes';

const Header = () => {
  const dispatch = useAppDispatch();
  const [popup, setPopup] = useState<ServerPopup>();
  // Runs once for each mount. When no explanation can be had, popup stays undefined and the header
  // gets no press handler.
  useEffect(() => {
    dispatch(loadExplanation('preferences')).then(setPopup);
  }, []);
  return (
    <CardHeader
      title={translate('driverPrefences')}
      onPressIcon={popup && (() => dispatch(openExplanation(popup)))}
      testID="btn_driver_explanation"
    />
  );
};

/** Who is offered the booking: all drivers, the favourites first, or a single one. */
export const DriverPreference = () => {
  const dispatch = useAppDispatch();
  const screen = useNavigation();
  const { navigate } = useAppNavigation<{ FavoriteOrAssignedDriverScreen: DriverListParams }>();
  const isEditing = useAppSelector(selectIsEditing);
  // Stands after the hooks, since React needs them to run in the same order at each render.
  if (isEditing) return null;

  // The focus is read at the moment of the call, so a customer who left during the delay in
  // chooseDriverType is not pulled into the list.
  const openList = (type: DriverListType) => {
    // It may come after a wait.
    if (screen.isFocused()) navigate(CREATE_STACK.FAVORITE_OR_ASSIGNED_DRIVER, { type });
  };
  return (
    <CardWrapper>
      <Header />
      <View style={styles.body}>
        <ButtonGroup onChoose={(type) => dispatch(chooseDriverType(type, openList))} />
        <Content openList={openList} />
      </View>
    </CardWrapper>
  );
};

const styles = StyleSheet.create({ body: { gap: 15, padding: 15 } });
