/*
 * Offers the sources of an attachment on a green card, with the camera first. On iOS photos and
 * files have an entry each, elsewhere a single entry runs selectFile for both and selectPhoto is
 * not used. The handlers come from the caller and go through closeFirst; a press that PopupArea
 * receives closes the popup without a choice.
 */
import { Icons } from '@common/icons/Icons';
import { isIOS } from '@common/platform/os';
import { Colors } from '@common/ui/colors';
import { NormalText } from '@common/ui/Text';
import type { LAYER_NAME } from '@vehicle/core/layerNames';
import type { LayerProps } from '@vehicle/core/layers';
import { translate } from '@vehicle/translate';
import { PopupArea } from '@vehicle/ui/dialogs/DialogV2';
import { PopupBadge } from '@vehicle/ui/dialogs/PopupBadge';
import { useCloseFirst } from '@vehicle/ui/dialogs/useCloseFirst';
import { StyleSheet, TouchableOpacity, View } from 'react-native';

type OptionProps = { title: string; onPress: () => void; isLast?: boolean };

/**
 * The dividing line is drawn under an entry, so the last one has to say that it is last or the
 * card would end in a line.
 */
const Option = ({ title, onPress, isLast = false }: OptionProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    onPress={onPress}
    style={[styles.option, !isLast && styles.line]}
  >
    <NormalText size={14} color={Colors.white} style={styles.title}>
      {title}
    </NormalText>
  </TouchableOpacity>
);

/** Where an attachment comes from. Android's file picker offers the photos, too. */
export const OptionsSelectFilePopup = ({
  takePhoto,
  selectPhoto,
  selectFile,
  onClose,
}: LayerProps<LAYER_NAME.OPTIONS_SELECT_FILE>) => {
  // Calling closeFirst with a handler while rendering does not choose anything: what it returns is
  // the press handler. A handler given to an Option directly would bypass the closing that is tied
  // in here.
  const closeFirst = useCloseFirst(onClose, 200);
  return (
    <PopupArea onPress={onClose}>
      <View style={styles.popup} accessibilityViewIsModal testID="popup_view">
        <PopupBadge icon={<Icons.CameraIcon />} />
        <View style={styles.card}>
          <Option title={translate('takePhoto')} onPress={closeFirst(takePhoto)} />
          {isIOS && (
            <Option title={translate('selectExistingPhoto')} onPress={closeFirst(selectPhoto)} />
          )}
          <Option
            isLast
            title={translate(isIOS ? 'selectFile' : 'selectPhotoOrFile')}
            onPress={closeFirst(selectFile)}
          />
        </View>
      </View>
    </PopupArea>
  );
};

const styles = StyleSheet.create({
  popup: { marginHorizontal: 20 },
  card: {
    paddingTop: 36,
    paddingHorizontal: 20,
    borderRadius: 10,
    backgroundColor: Colors.grassFive,
  },
  option: { paddingVertical: 16 },
  line: { borderBottomWidth: 1, borderBottomColor: Colors.white },
  title: { textAlign: 'center' },
});
