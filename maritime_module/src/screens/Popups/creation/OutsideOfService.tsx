/*
 * Tells the user that the selected address lies outside the service area and offers to choose the
 * pickup again. Both buttons dispatch the same thunk and differ in amongPorts, which says whether
 * ports are to be chosen from. Edit mode changes the message and narrows the buttons.
 */
import { Icons } from '@common/icons/Icons';
import { useAppDispatch } from '@common/state/store';
import { useEditMode, useGetIsD2D } from '@maritime/state/createBooking/hooks';
import { choosePickupAgain } from '@maritime/state/createBooking/openPicker';
import { translate } from '@maritime/translate';
import { MaritimeColors } from '@maritime/ui/colors';
import { Badge, Message, Notice, OutlinedButton, SheetButton } from '@maritime/ui/Sheet';
import { StyleSheet } from 'react-native';

/** It stays until the picker answers: the next pickup closes it, or brings it back. */
export const OutsideOfService = () => {
  const dispatch = useAppDispatch();
  const isEdit = useEditMode();
  const isD2D = useGetIsD2D();

  // A new booking gets both buttons. In edit mode exactly one is left: the address button for D2D,
  // the port button for anything else. The two conditions can't both fail, so the footer is never
  // empty.
  return (
    <Notice
      badge={
        <Badge>
          <Icons.OSAIcon />
        </Badge>
      }
      title={translate('osa')}
      footer={
        <>
          {(!isEdit || isD2D) && (
            <OutlinedButton
              title={translate('changePickupAddress')}
              onPress={() => dispatch(choosePickupAgain({ amongPorts: false }))}
            />
          )}
          {(!isEdit || !isD2D) && (
            <SheetButton
              title={translate('choosePortToDoor')}
              buttonStyle={styles.port}
              onPress={() => dispatch(choosePickupAgain({ amongPorts: true }))}
            />
          )}
        </>
      }
    >
      <Message>
        {translate(isEdit ? 'selectedAddressIsOutsideInEditMode' : 'selectedAddressIsOutside')}
      </Message>
    </Notice>
  );
};

const styles = StyleSheet.create({ port: { backgroundColor: MaritimeColors.grassTwo } });
