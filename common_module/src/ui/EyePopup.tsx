/*
 * Each item's server code is looked up in a map to find its kind, and the kind picks the text
 * style, the space below and whether a rule follows. The rule also depends on the item's position,
 * its link and the kind of the next item. A tapped link goes through `openLink`, which closes the
 * popup before the owner hears of the link. The badge above the card shows the popup's own
 * picture, or the brand's when there is none.
 */
import type { ServerPopup } from '@common/state/types';
import { isQuelvantropeApp } from '@common/utils/application';
import { pictureOf } from '@common/utils/pictureOf';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Colors } from './colors';
import { FONTS } from './fonts';
import { IconBadge } from './IconBadge';
import { Image } from './Image';
import { Images } from './images';
import { SCREEN_HEIGHT, SCREEN_WIDTH } from './sizes';
import { spoken } from './spoken';
import { TextMixHighlight } from './TextMixHighlight';

type Item = NonNullable<ServerPopup['popup_items']>[number];
/**
 * Keys both `CODES` and `texts`, so a new kind needs an entry in each, and a case in `ruleAfter`
 * if a rule may follow it.
 */
type Kind = 'title' | 'subTitle' | 'content' | 'contentLast' | 'contentFinal' | 'contentSmall';

/** The server's codes: the family of the popup and the role of the item. Others have no kind. */
const CODES: Record<Kind, string> = {
  title:
    'es_pe_title ar_oos_title vt_oos_title vt_lh_dr_title vt_sf_pod_title vt_or_pe_title vt_rt_pe_title vt_rb_lh_pe_title ar_sc_pn_td_title vt_fd_title cr_pe_title ar_ad_dp_pe_title ar_ad_scht_pe_title ar_fd_ts_est_title ar_non_fd_ts_est_title',
  subTitle: 'es_pe_subtitle vt_fd_subtitle cr_pe_subtitle subtitle',
  content:
    'es_pe_content ar_oos_content ar_cod_content vt_oos_content ar_cts_content vt_lh_dr_content vt_sf_pod_content vt_or_pe_content vt_rt_pe_content vt_rb_lh_pe_content ar_sc_pn_td_content vt_fd_content vt_fd_content_long ar_oos_content_long cr_pe_content ar_ad_dp_pe_content ar_ad_scht_pe_content ar_fd_ts_est_content ar_non_fd_ts_est_content content',
  contentLast: 'es_pe_content_last cr_pe_content_last',
  contentFinal: 'es_pe_content_final cr_pe_content_final',
  contentSmall:
    'vt_fd_content_small ar_oos_content_small vt_oos_content_small vt_or_pe_content_small vt_rt_pe_content_small vt_rb_lh_pe_content_small',
};
/**
 * Turns the lists inside out, from code to kind: 'cr_pe_subtitle' leads to 'subTitle'. The codes
 * must be parted by exactly one space, and a code listed under two kinds would keep the later one.
 */
const KINDS = new Map(
  Object.entries(CODES).flatMap(([kind, codes]) =>
    codes.split(' ').map((code) => [code, kind as Kind] as const),
  ),
);
/**
 * Undefined for a code that is not listed; such an item is still drawn, but without a style,
 * spacing or rule from here.
 */
const getTypeByItemType = (itemType?: string | null) => KINDS.get(itemType ?? '');

/**
 * True only just before a title, where a new section begins. Past the end of the list there is no
 * item, so the last one gets false.
 */
const shouldShowSeparateLine = (items: Item[], position: number) =>
  getTypeByItemType(items[position + 1]?.item_type) === 'title';

/** The rule under an item, if there is one, and whether the next item keeps its distance from it. */
const ruleAfter = (items: Item[], position: number) => {
  const item = items[position];
  const isLast = position === items.length - 1;
  // For content, content, title only the second content gets a rule, since the first is not
  // followed by a title. Small content gets one after every item but the last, whatever comes
  // next. `contentLast` does the same unless the item has a link.
  switch (getTypeByItemType(item?.item_type)) {
    case 'subTitle':
    case 'content':
      return shouldShowSeparateLine(items, position) && styles.spacedRule;
    case 'contentLast':
      return !isLast && !item?.link_text && styles.spacedRule;
    case 'contentSmall':
      return !isLast && styles.spacedRule;
    case 'contentFinal':
      // The rule without a margin: the title that follows stands directly under it.
      return shouldShowSeparateLine(items, position) && styles.rule;
    default:
      return false;
  }
};

type EyePopupProps = {
  popup?: ServerPopup | null;
  onClose?: () => void;
  /** Receives the text of a tapped link and its address, after `onClose`. */
  onPressLink?: (text: string, address?: string) => void;
};

/** An explanation whose content the server defines. */
export const EyePopup = ({ popup, onClose, onPressLink }: EyePopupProps) => {
  const items = popup?.popup_items ?? [];
  // Decides between the server's picture and the brand's; the brand also stands in while the
  // server's picture loads.
  const hasIcon = Boolean(pictureOf(popup?.icon));
  const brand = isQuelvantropeApp() ? Images.quelvantrope : Images.karvellonIcon;

  // The popup closes even when the tapped text is empty, but then the owner is not told of a link.
  const openLink = (text: string, address?: string) => {
    onClose?.();
    if (text) onPressLink?.(text, address);
  };

  return (
    <View style={styles.screen} accessibilityViewIsModal onAccessibilityEscape={onClose}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={spoken('close')}
        onPress={onClose}
        style={StyleSheet.absoluteFill}
        testID="eye_popup_outside"
      />
      <IconBadge size={60} style={styles.badge}>
        <Image
          source={hasIcon ? { uri: popup?.icon } : brand}
          defaultSource={brand}
          caching="immutable"
          resizeMode="contain"
          style={styles.icon}
        />
      </IconBadge>
      <View style={styles.card} testID="eye_popup">
        <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.items}>
          {items.map((item, position) => {
            // Undefined for an unknown code, which also leaves out the spacer below the text.
            const kind = getTypeByItemType(item.item_type);
            const rule = ruleAfter(items, position);
            return (
              // biome-ignore lint/suspicious/noArrayIndexKey: the server's list never changes order
              <View key={position}>
                <TextMixHighlight
                  {...item}
                  textStyle={kind && texts[kind]}
                  onPressLink={(text) => openLink(text, item.link_url ?? undefined)}
                />
                {kind && <View style={kind === 'title' ? styles.afterTitle : styles.afterText} />}
                {rule && <View style={rule} testID={`eye_popup_rule_${position}`} />}
              </View>
            );
          })}
        </ScrollView>
      </View>
    </View>
  );
};

/**
 * The base that the other text styles spread, so it has to be defined before `small` and `texts`.
 * The component above reads these only while it renders, when the whole module has been evaluated.
 */
const content = {
  fontSize: 16,
  color: Colors.white,
  fontFamily: FONTS.REGULAR,
  textAlign: 'center',
} as const;
const small = { ...content, color: Colors.sunflowerYellowTwo } as const;
const texts = {
  title: { ...small, fontSize: 20, fontFamily: FONTS.MEDIUM },
  subTitle: { ...content, fontSize: 18, fontFamily: FONTS.ITALIC },
  content,
  contentLast: content,
  contentSmall: small,
  contentFinal: small,
} as const;

/**
 * Kept outside the sheet so that `spacedRule` can extend it with its margin.
 */
const rule = { height: 1, backgroundColor: Colors.white };
/**
 * The badge is 60 high and hangs 30 into the card, so the card's top padding of 45 leaves 15
 * between the badge and the first item.
 */
const styles = StyleSheet.create({
  // As high as the screen where the popup's host gives no height.
  screen: {
    width: SCREEN_WIDTH,
    flexBasis: SCREEN_HEIGHT,
    flexGrow: 1,
    flexShrink: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
  badge: { borderWidth: 1, borderColor: 'rgba(0,0,0,0.2)' },
  icon: { width: 40, height: 40 },
  card: {
    width: SCREEN_WIDTH - 40,
    maxHeight: SCREEN_HEIGHT * 0.7,
    paddingTop: 45,
    borderRadius: 16,
    backgroundColor: Colors.grassFive,
  },
  items: { paddingHorizontal: 20 },
  afterTitle: { height: 10 },
  afterText: { height: 15 },
  rule,
  spacedRule: { ...rule, marginBottom: 15 },
});
