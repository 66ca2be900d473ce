import { NativeFunction } from '@common/host/NativeFunction';
import { Icons } from '@common/icons/Icons';
import type { SideMenuProps } from '@common/navigation/sideMenu';
import { fullViewScreenAction } from '@common/state/actions';
import { useIsBpUser } from '@common/state/business';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import type { Company } from '@common/state/types';
import { Colors } from '@common/ui/colors';
import { Image } from '@common/ui/Image';
import { Images } from '@common/ui/images';
import { Text } from '@common/ui/Text';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { translate } from '../translate';
import { DrawerItem } from './DrawerItem';

type PictureProps = { address?: string | null; size: number };
const Picture = ({ address, size }: PictureProps) => {
  const isMissing = !address || address.includes('missing.png');
  return (
    <Image
      source={isMissing ? Images.noAvatar : { uri: address }}
      defaultSource={Images.noAvatar}
      style={{ width: size, height: size, borderRadius: size / 2 }}
    />
  );
};

/** Who is signed in, and for whom the booking will be. */
const DrawerHeader = () => {
  const user = useAppSelector((state) => state.user);
  const isBusiness = useIsBpUser();
  const { top } = useSafeAreaInsets();
  const owner = isBusiness ? user.company : user;
  return (
    <View style={[styles.header, { paddingTop: top + 24 }]}>
      <Picture address={owner?.photo_url} size={56} />
      <View style={styles.owner}>
        <Text
          medium
          size={18}
          color={Colors.white}
          numberOfLines={2}
          accessibilityRole="header"
          testID="txt_customer_name"
        >
          {user.id ? owner?.name : translate('welcome')}
        </Text>
        {user.id ? (
          <Text size={14} color={Colors.white}>
            {translate(isBusiness ? 'business' : 'personal')}
          </Text>
        ) : null}
      </View>
    </View>
  );
};

/** The side menu: a new booking, and the companies that the customer can book for. */
export const DrawerCustom = ({ navigation, onNewBooking, onPreChangeAccount }: SideMenuProps) => {
  const dispatch = useAppDispatch();
  const { bottom } = useSafeAreaInsets();
  const current = useAppSelector((state) => state.user.company?.id);
  const employs = useAppSelector((state) => state.user.employs);
  const companies = (employs ?? []).flatMap(({ company }) => (company?.id ? [company] : []));

  const startBooking = () => {
    navigation.closeDrawer();
    onNewBooking?.();
  };

  const change = ({ id }: Company) => {
    if (String(id) === String(current)) return;
    const proceed = () => {
      dispatch(fullViewScreenAction.showAppLoading());
      NativeFunction.switchAccount(Number(id), '');
      navigation.closeDrawer();
    };
    if (onPreChangeAccount) onPreChangeAccount(proceed);
    else proceed();
  };

  return (
    <View style={styles.menu}>
      <DrawerHeader />
      <ScrollView contentContainerStyle={{ paddingBottom: bottom }}>
        <DrawerItem
          isFocused
          icon={<Icons.MenuHome />}
          label={translate('menuHomeBooking')}
          onPress={startBooking}
          testID="Home"
        />
        {companies.length > 0 && (
          <Text size={13} color={Colors.dimGray} style={styles.group}>
            {translate('business')}
          </Text>
        )}
        {companies.map((company) => (
          <DrawerItem
            key={company.id}
            isFocused={String(company.id) === String(current)}
            icon={<Picture address={company.photo_url} size={30} />}
            label={company.name ?? ''}
            onPress={() => change(company)}
            testID={`company_${company.id}`}
          />
        ))}
      </ScrollView>
    </View>
  );
};

const styles = StyleSheet.create({
  menu: { flex: 1, backgroundColor: Colors.white },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingHorizontal: 20,
    paddingBottom: 20,
    backgroundColor: Colors.greenSecondary,
  },
  owner: { flex: 1, gap: 2 },
  group: { paddingHorizontal: 20, paddingTop: 20, paddingBottom: 8 },
});
