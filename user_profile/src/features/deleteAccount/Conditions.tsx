/*
 * Lists what the customer loses or should know before deleting the account, with ways to act on
 * it: the web app for the booking history, the privacy policy, and customer service. Both pages
 * open in the module's own web view, so the deletion flow stays beneath them in the stack, while
 * the chat is opened by the host.
 */
import { PROFILE_STACK } from '@common/navigation/routes';
import { Colors } from '@common/ui/colors';
import { Text } from '@common/ui/Text';
import { useProfileNavigation } from '@profile/core/navigation';
import { ProfileHostBridge } from '@profile/core/ProfileHostBridge';
import { webApps } from '@profile/lang/webApps';
import { usePolicyUrl } from '@profile/state/hooks';
import { translate } from '@profile/translate';
import { ProfileButton } from '@profile/ui/ProfileButton';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';

/**
 * The bullet is hidden from screen readers, which would otherwise read it before each label. The
 * text column takes the remaining width, so a long label wraps beside the bullet and not under it,
 * and the optional button stands below the label.
 */
const ListItem = ({ label, buttonComponent }: { label: string; buttonComponent?: ReactNode }) => (
  <View style={styles.item}>
    <Text h7 aria-hidden>
      •
    </Text>
    <View style={styles.texts}>
      <Text h7>{label}</Text>
      {buttonComponent}
    </View>
  </View>
);

/**
 * The look and styles come after the spread, so a caller sets just the title and the action.
 */
const SmallButton = (props: { title: string; onPress: () => void }) => (
  <ProfileButton
    {...props}
    look="framed"
    buttonStyle={styles.button}
    titleStyle={styles.buttonTitle}
  />
);

export const Conditions = () => {
  const { navigate } = useProfileNavigation();
  const policyUrl = usePolicyUrl();

  const openPolicy = () => {
    // The address can be missing, and then the button leaves a warning in the console and the
    // customer stays here, instead of getting an empty web view.
    if (!policyUrl) return console.warn('No privacy policy url specified!');
    navigate(PROFILE_STACK.WEB_VIEW_SCREEN, { url: policyUrl, title: translate('privacyPolicy') });
  };
  // The whole address: some languages show it without its scheme.
  const openWebApp = () => navigate(PROFILE_STACK.WEB_VIEW_SCREEN, { url: webApps.karvellon });

  // Only this list scrolls: the title above it and the consent box below it belong to the parent
  // and stay in view. The persistent scrollbar shows on Android that there is more to read.
  return (
    <ScrollView contentContainerStyle={styles.list} persistentScrollbar>
      <ListItem label={translate('creditWillBeForfeited')} />
      <ListItem
        label={translate('downloadBookingHistory')}
        buttonComponent={
          <TouchableOpacity accessibilityRole="link" hitSlop={10} onPress={openWebApp}>
            <Text h7 color={Colors.forest} style={styles.link}>
              {translate('webappSite')}
            </Text>
          </TouchableOpacity>
        }
      />
      <ListItem label={translate('notBeAbleToLogin')} />
      <ListItem label={translate('rejoinKarvellon')} />
      <ListItem label={translate('personalDataIsDeleted')} />
      <SmallButton title={translate('privacyPolicy')} onPress={openPolicy} />
      <ListItem label={translate('holdBookingHistory')} />
      <ListItem label={translate('reachOutCSForAssistance')} />
      <SmallButton title={translate('contactCS')} onPress={() => ProfileHostBridge.openChatCS()} />
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  list: { paddingHorizontal: 16, paddingBottom: 12, gap: 10 },
  item: { flexDirection: 'row', gap: 10 },
  texts: { flex: 1, gap: 4 },
  link: { textDecorationLine: 'underline' },
  button: { marginVertical: 0, paddingVertical: 10 },
  buttonTitle: { fontSize: 14 },
});
