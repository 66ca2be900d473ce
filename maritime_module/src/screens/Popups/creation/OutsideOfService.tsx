import { Icons } from '@common/icons/Icons';
import { useAppDispatch } from '@common/state/store';
import { StyleSheet } from 'react-native';
import { useEditMode, useGetIsD2D } from '../../../state/createBooking/hooks';
import { choosePickupAgain } from '../../../state/createBooking/openPicker';
import { translate } from '../../../translate';
import { MaritimeColors } from '../../../ui/colors';
import { Badge, Message, Notice, OutlinedButton, SheetButton } from '../../../ui/Sheet';

/** It stays until the picker answers: the next pickup closes it, or brings it back. */
export const OutsideOfService = () => {
  const dispatch = useAppDispatch();
  const isEdit = useEditMode();
  const isD2D = useGetIsD2D();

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
