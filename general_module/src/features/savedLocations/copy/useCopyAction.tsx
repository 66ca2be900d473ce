/*
 * Gives the header the props of its right control, or an empty object where copying isn't offered.
 * The first press turns copy mode on; from then on the same place holds a checkbox that ticks or
 * unticks all loaded locations.
 */
import { Icons } from '@common/icons/Icons';
import { isIOS } from '@common/platform/os';
import { useAppDispatch } from '@common/state/store';
import { CheckBox } from '@common/ui/CheckBox';
import type { HeaderProps } from '@common/ui/Header';
import { useCompany, useUser } from '@general/core/hooks';
import { translate } from '@general/translate';
import { StyleSheet, View } from 'react-native';
import { useCopy, useLocation, useSelectedCopyIds } from '../hooks';
import { copyAllLocations, setIsCopy, unCopyAllLocations } from '../locationsSlice';

/** The header's right control: it starts copy mode, and then ticks all. */
export const useCopyAction = (
  navigateFrom?: string | null,
): Pick<HeaderProps, 'RightIcon' | 'onRightIconPress' | 'rightIconTestID'> => {
  const dispatch = useAppDispatch();
  const companyId = useCompany();
  const accounts = useUser().employs?.length ?? 0;
  const loaded = useLocation().length;
  // Compares counts, not ids. With nothing loaded, 0 equals 0 and this is true, but the return
  // below comes first.
  const isAll = useSelectedCopyIds().length === loaded;
  const isCopying = useCopy();

  // Android's host counts the personal account among them.
  const hasCompany = accounts >= (isIOS ? 1 : 2);
  // All hooks must stay above this return, since React needs the same ones on each render. A
  // single account on Android, for example, is the personal one, so there is no company to copy
  // to.
  if (navigateFrom !== 'Menu' || companyId || !loaded || !hasCompany) return {};

  if (!isCopying) {
    return {
      RightIcon: (
        <View accessibilityLabel={translate('copyLocation')}>
          <Icons.CopyIcon />
        </View>
      ),
      onRightIconPress: () => dispatch(setIsCopy(true)),
      rightIconTestID: 'btn_copy_mode',
    };
  }
  // The checkbox takes no touches itself, so a press reaches the header's handler instead of being
  // swallowed.
  return {
    RightIcon: (
      <View pointerEvents="none" style={styles.all}>
        <CheckBox iconRight title={translate('all')} checked={isAll} />
      </View>
    ),
    onRightIconPress: () => dispatch(isAll ? unCopyAllLocations() : copyAllLocations()),
    rightIconTestID: 'cb_all',
  };
};

const styles = StyleSheet.create({ all: { paddingRight: 14 } });
