/*
 * Shows a card with up to two rows: the wallet's balance and the way to customer support. Store
 * state decides whether the user has a wallet at all, and useEwallet supplies the texts. Both rows
 * are drawn by StaticRow, and each press is reported as a tracking event before the wallet or the
 * support popup opens.
 */
import { Icons } from '@common/icons/Icons';
import { openRoute } from '@common/navigation/navigation';
import { Modules } from '@common/navigation/routes';
import { checkBpUser } from '@common/state/business';
import { useAppSelector } from '@common/state/store';
import type { RootState } from '@common/state/types';
import { Colors } from '@common/ui/colors';
import { Text } from '@common/ui/Text';
import { Touchable } from '@common/ui/Touchable';
import { MOENGAGE_EVT } from '@portal/core/constants';
import { PortalHostBridge } from '@portal/core/PortalHostBridge';
import { isLoggedUser, openCSSupportPopup } from '@portal/core/utils';
import { useEwallet, useUser } from '@portal/state/hooks';
import { translate } from '@portal/translate';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { MARGIN, surface } from '../Section';
import { Pill } from './Pill';

/**
 * Shown as it stands, without translation, in place of the available247 text.
 */
const THAI_HOURS = 'Available 5:00 - 22:00';

/**
 * The user must be logged in, not be a business user, and the server must list 'individual' among
 * the enabled wallets. Array.isArray covers a config that is missing or has another shape, which
 * counts as no wallet.
 */
const selectHasWallet = ({ user, setting }: RootState) => {
  const kinds = setting.serverConfig.enabled_ewallet;
  return (
    isLoggedUser(user) && !checkBpUser(user) && Array.isArray(kinds) && kinds.includes('individual')
  );
};

const openWallet = () => {
  PortalHostBridge.trackMoengageEvent(MOENGAGE_EVT.SELECT_WALLET_ON_FRONT_PAGE);
  openRoute(Modules.WALLET);
};

const openSupport = () => {
  PortalHostBridge.trackMoengageEvent(MOENGAGE_EVT.SELECT_CS_CHAT_ON_FRONT_PAGE);
  openCSSupportPopup();
};

type StaticRowProps = {
  icon: ReactNode;
  title: string;
  subTitle: string;
  labelBtn: string;
  /**
   * Left out for the wallet, where a Touchable around the whole row takes the press and the pill
   * is mere decoration. For support it is given, and only the pill reacts.
   */
  onPress?: () => void;
  testID?: string;
};

const StaticRow = ({ icon, title, subTitle, labelBtn, onPress, testID }: StaticRowProps) => (
  <View style={styles.row}>
    <View style={styles.texts}>
      <View style={styles.heading}>
        {icon}
        <Text bold size={16} style={styles.title}>
          {title}
        </Text>
      </View>
      <Text size={13} color={Colors.dimGray}>
        {subTitle}
      </Text>
    </View>
    <Pill label={labelBtn} onPress={onPress} testID={testID} />
  </View>
);

/** The customer's credit, and the way to customer service. */
export const Statistic = () => {
  const hasWallet = useAppSelector(selectHasWallet);
  // An empty price hides the wallet row even for a user who has a wallet, so no row appears
  // without an amount.
  const { price, subText } = useEwallet();
  // Lower case makes 'TH' and 'th' equal; a user without a country code gets the general text.
  const isThai = useUser().country_code?.toLowerCase() === 'th';

  return (
    <View style={styles.card}>
      {hasWallet && price ? (
        <Touchable onPress={openWallet} style={styles.wallet} testID="btn_wallet">
          <StaticRow
            icon={<Icons.CreditIcon width={20} height={20} color={Colors.grassTwo} />}
            title={price}
            subTitle={subText}
            labelBtn={translate('wallet')}
          />
        </Touchable>
      ) : null}
      <StaticRow
        icon={<Icons.ChatTwoIcon />}
        title={translate('customerSupport')}
        subTitle={isThai ? THAI_HOURS : translate('available247')}
        labelBtn={translate('chatNow')}
        onPress={openSupport}
        testID="btn_chat_now"
      />
    </View>
  );
};

/**
 * The line below the wallet belongs to the wallet's own style, so it disappears together with that
 * row.
 */
const styles = StyleSheet.create({
  card: { ...surface, marginHorizontal: MARGIN },
  wallet: { borderBottomWidth: 1, borderBottomColor: Colors.grayTwo },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, padding: 14 },
  texts: { flex: 1, gap: 4 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flex: 1 },
});
