/*
 * Draws the bar at the top of the front page, with the menu button on the left and the brand's
 * logo in the middle. The app that is running decides the brand, which in turn selects the logo,
 * its spoken label and its test id.
 */
import { Icons } from '@common/icons/Icons';
import { useAppNavigation } from '@common/navigation/navigation';
import { Colors } from '@common/ui/colors';
import { spoken } from '@common/ui/spoken';
import { Touchable } from '@common/ui/Touchable';
import { isQuelvantropeApp } from '@common/utils/application';
import { MOENGAGE_EVT } from '@portal/core/constants';
import { PortalHostBridge } from '@portal/core/PortalHostBridge';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

export const Header = () => {
  const { openDrawer } = useAppNavigation();
  // Added as padding, so the bar's colour reaches behind the status bar while its content stays
  // below.
  const { top } = useSafeAreaInsets();
  const brand = isQuelvantropeApp() ? 'Quelvantrope' : 'Karvellon';
  // The icon is looked up by a built name, so Icons needs an entry for each brand, spelled as the
  // brand plus Icon.
  const Logo = Icons[`${brand}Icon`];

  const openMenu = () => {
    PortalHostBridge.trackMoengageEvent(MOENGAGE_EVT.SELECT_HAMBURGER_ICON);
    openDrawer();
  };

  return (
    <View style={[styles.bar, { paddingTop: top }]}>
      <Touchable
        onPress={openMenu}
        accessibilityLabel={spoken('menu')}
        style={styles.menu}
        testID="hamburger"
      >
        <Icons.MenuIcon />
      </Touchable>
      <View
        accessible
        accessibilityRole="header"
        accessibilityLabel={brand}
        style={styles.logo}
        testID={`img_${brand}`}
      >
        <Logo />
      </View>
    </View>
  );
};

/**
 * Also the logo's right margin: 62 on both sides keeps the logo centred in the whole bar.
 */
const BUTTON = 62;

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', backgroundColor: Colors.grassTwo },
  menu: { width: BUTTON, height: 54, alignItems: 'center', justifyContent: 'center' },
  logo: { flex: 1, alignItems: 'center', marginRight: BUTTON },
});
