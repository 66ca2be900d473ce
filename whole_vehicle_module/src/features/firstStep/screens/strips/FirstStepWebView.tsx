/*
 * Lays a web page, whose address comes from the server settings, over the area below the header.
 * Showing and hiding only change its zIndex between 2 and 0, so the page stays mounted and keeps
 * its state.
 */
import { WebView } from '@common/platform/WebView';
import { useAppSelector } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { selectIsEditing } from '@vehicle/core/appSlice';
import { HEADER_HEIGHT } from '@vehicle/ui/layout';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** The form for sending cargo. It stays loaded behind the first step. */
export const FirstStepWebView = ({ isShow }: { isShow: boolean }) => {
  const { top } = useSafeAreaInsets();
  const uri = useAppSelector(({ setting }) => setting.serverConfig.maritime_ph_jotform_link);
  const isEditing = useAppSelector(selectIsEditing);
  // An edit or a missing address unmounts the page, and its state goes with it.
  if (typeof uri !== 'string' || !uri || isEditing) return null;
  return (
    <View
      aria-hidden={!isShow}
      style={[styles.page, { top: top + HEADER_HEIGHT, zIndex: isShow ? 2 : 0 }]}
    >
      <WebView source={{ uri }} showsVerticalScrollIndicator={false} testID="web_send_cargo" />
    </View>
  );
};

const styles = StyleSheet.create({
  page: { position: 'absolute', left: 0, right: 0, bottom: 0, backgroundColor: Colors.white },
});
