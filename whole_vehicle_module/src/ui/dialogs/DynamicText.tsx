/*
 * Renders one item of a server popup as text, with an optional link inside it. The item's type
 * picks the style through STYLES, and cutIntoRuns splits the content around the link text. A press
 * on the link closes the popup and opens the page; one link type is also reported to analytics.
 */
import { useAppDispatch } from '@common/state/store';
import type { ServerPopup } from '@common/state/types';
import { Colors } from '@common/ui/colors';
import { NormalText } from '@common/ui/Text';
import { cutIntoRuns } from '@common/ui/textRuns';
import { MOENGAGE_EVT, VehicleMoengage } from '@vehicle/core/analytics';
import { closeLayer } from '@vehicle/core/appSlice';
import { StyleSheet } from 'react-native';
import {
  FULL_DAY_POPUP_STEP_1 as FULL_DAY,
  OPTIMIZE_ROUTE_POPUP as OPTIMIZE,
  ITEM_POPUP_TYPE_WITHOUT_PREFIX as PLAIN,
  RETURN_DISCOUNT_POPUP as RETURN,
  SAVER_POPUP as SAVER,
  SERVICE_POPUP as SERVICE,
} from '../popupCodes';
import { openWebPage } from './openWebPage';

/**
 * Keys of this sheet are the values allowed in STYLES, so a renamed style shows up there as a type
 * error.
 */
const styles = StyleSheet.create({
  title: { fontSize: 19, color: Colors.sunflowerYellowTwo, textAlign: 'center', paddingTop: 10 },
  subTitle: { fontSize: 12, color: Colors.white, paddingTop: 10 },
  content: { fontSize: 15, color: Colors.white, textAlign: 'center', paddingTop: 8 },
  saverTitle: { fontSize: 20, color: Colors.white, textAlign: 'center', paddingTop: 10 },
  saverSubTitle: {
    fontSize: 19,
    color: Colors.sunflowerYellowTwo,
    textAlign: 'center',
    paddingTop: 10,
  },
  small: { fontSize: 15, color: Colors.sunflowerYellowTwo, paddingTop: 20 },
});
/**
 * Spread over the line's font size in the link's style, and so placed before highlight_color,
 * which may replace its colour.
 */
const LINK = { color: Colors.green_44e952, textDecorationLine: 'underline' } as const;

/**
 * Maps the server's item types to looks; several popups share one look. A new type needs an entry
 * here, or its line is drawn without a style of its own.
 */
const STYLES: Record<string, keyof typeof styles> = {
  [SERVICE.SERVICE_TYPE_TITLE]: 'title',
  [SERVICE.SERVICE_DIMENSION_TITLE]: 'title',
  [FULL_DAY.FULL_DAY_TITLE]: 'title',
  [OPTIMIZE.OR_TITLE]: 'title',
  [RETURN.RT_TITLE]: 'title',
  [PLAIN.TITLE]: 'title',
  [FULL_DAY.FULL_DAY_SUB_TITLE]: 'subTitle',
  [SERVICE.SERVICE_TYPE_CONTENT]: 'content',
  [SAVER.ST_SBE_LINK]: 'content',
  [SAVER.ST_SBE_CONTENT]: 'content',
  [FULL_DAY.FULL_DAY_CONTENT]: 'content',
  [FULL_DAY.FULL_DAY_CONTENT_LONG]: 'content',
  [OPTIMIZE.OR_CONTENT]: 'content',
  [RETURN.RT_CONTENT]: 'content',
  [PLAIN.CONTENT]: 'content',
  [SAVER.ST_SBE_TITLE]: 'saverTitle',
  [SAVER.ST_SBE_SUBTITLE]: 'saverSubTitle',
  [FULL_DAY.FULL_DAY_CONTENT_SMALL]: 'small',
  [OPTIMIZE.OR_CONTENT_SMALL]: 'small',
  [RETURN.RT_CONTENT_SMALL]: 'small',
  [PLAIN.CONTENT_SMALL]: 'small',
};

/**
 * Returns undefined for a type that STYLES does not list, so callers must cope with no style.
 */
const getTextStyle = (itemType: string) => {
  const look = STYLES[itemType];
  return look && styles[look];
};

type Item = NonNullable<ServerPopup['popup_items']>[number];

/** One line of a server's explanation. A part of it may lead to a page. */
export const DynamicText = ({ data }: { data: Item }) => {
  const dispatch = useAppDispatch();
  const { item_type, content, link_text, link_url, highlight_color } = data;

  // Tracking depends on the type alone, so links in other items open without this event.
  const onLinkPress = () => {
    if (item_type === SAVER.ST_SBE_LINK) {
      VehicleMoengage.trackingEventWithoutData(
        MOENGAGE_EVT.SELECT_ON_URL_ON_EXPLANATION_POPUP_EVENT,
      );
    }
    // The layer is closed before the page opens, so the popup is not left over it. The server's
    // null values become undefined for openWebPage.
    dispatch(closeLayer());
    openWebPage(link_url ?? undefined, link_text ?? undefined);
  };

  // The link repeats only the font size from this, not its padding or alignment, as it sits inside
  // the line.
  const style = getTextStyle(item_type);
  // The server's colour applies only when the whole line is the link. With content 'Details' and
  // link_text 'Details' it is used; with 'See Details' the link stays green. Below, a link is cut
  // out only if both url and text exist: with a url and 'Details' the search is for 'Details',
  // without a url it is for '' and the content has no link to press.
  const isColored = item_type === FULL_DAY.FULL_DAY_CONTENT_SMALL && content === link_text;
  return (
    <NormalText
      bold={item_type === SAVER.ST_SBE_TITLE || item_type === SAVER.ST_SBE_SUBTITLE}
      italic={item_type === FULL_DAY.FULL_DAY_SUB_TITLE}
      style={style}
    >
      {cutIntoRuns(content ?? '', (link_url && link_text) || '').map(({ text, kind }) =>
        kind === 'link' ? (
          <NormalText
            key="link"
            accessibilityRole="link"
            onPress={onLinkPress}
            style={[
              style && { fontSize: style.fontSize },
              LINK,
              isColored && highlight_color ? { color: highlight_color } : null,
            ]}
          >
            {text}
          </NormalText>
        ) : (
          text
        ),
      )}
    </NormalText>
  );
};
