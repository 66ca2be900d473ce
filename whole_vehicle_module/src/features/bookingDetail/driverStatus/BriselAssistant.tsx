/*
 * Draws a portrait and, beside it, either shimmering bars while the assistant's data is fetched or
 * its content, countdown and subtext. The texts come from selectBrisel and the deadline from
 * selectAssistantTimeoutAt; each part reads the store itself, and the countdown and the subtext
 * render nothing when their value is missing. A tooltip, when the content has one, opens as a
 * layer placed at its icon.
 */
import { Icons } from '@common/icons/Icons';
import { HostImage } from '@common/platform/HostImage';
import { isIOS } from '@common/platform/os';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { spoken } from '@common/ui/spoken';
import { NormalText } from '@common/ui/Text';
import { isQuelvantropeApp } from '@common/utils/application';
import { useFirstPress } from '@common/utils/useFirstPress';
import { useSecondsLeft } from '@common/utils/useSecondsLeft';
import { getOpacity, useBgColorByBookingTimeType } from '@vehicle/booking/hooks/timeTypeColors';
import { getTimeDiff, getTimeLabel } from '@vehicle/booking/price/timeLeft';
import { openLayer } from '@vehicle/core/appSlice';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import { translate } from '@vehicle/translate';
import { useRef } from 'react';
import { PixelRatio, Pressable, StyleSheet, View, type ViewInstance } from 'react-native';
import { selectAssistantTimeoutAt, selectBrisel, selectIsFetchingBrisel } from '../selectors';
import { WaitingTime } from './WaitingTime';

const portraitName = () => {
  if (!isIOS) return 'brisel_step2';
  return isQuelvantropeApp() ? 'brisel_2Q.png' : 'brisel_2.png';
};

const ImageBlock = () => (
  <View pointerEvents="none" style={styles.portraitFrame}>
    <HostImage name={portraitName()} style={styles.portrait} />
  </View>
);

const Tooltip = ({ message }: { message: string }) => {
  const dispatch = useAppDispatch();
  const icon = useRef<ViewInstance>(null);
  const firstOnly = useFirstPress(500);

  // The icon flows with the text, so its place is measured at the moment of the press. The layer
  // opens from the measuring callback, and with an empty ref nothing opens.
  const open = () =>
    icon.current?.measureInWindow((x, y, width, height) => {
      // The anchor lies slightly below and to the right of the icon's centre, in window
      // coordinates. An icon of 20 by 20 at x 100 and y 200 gives top 200 + 10 + 5 = 215 and left
      // 100 + 10 + 2 = 112.
      const position = { top: y + height / 2 + 5, left: x + width / 2 + 2 };
      dispatch(
        openLayer({
          name: LAYER_NAME.MINI_TOOLTIP,
          childProps: { position, message, closeToolTip: () => {} },
          modalProps: {
            backDropColor: 'transparent',
            allowCollapse: false,
            showFullScreen: true,
            turnOnAnimated: false,
          },
        }),
      );
    });

  return (
    <Pressable
      ref={icon}
      accessibilityRole="button"
      accessibilityLabel={spoken('moreInformation')}
      hitSlop={15}
      onPress={() => firstOnly(open)}
      testID="btn_assistant_tooltip"
    >
      <Icons.InfoOutlineIcon fill={Colors.yellowTag} />
    </Pressable>
  );
};

const BigContent = () => {
  const { content, tooltip } = useAppSelector(selectBrisel) ?? {};
  return (
    <NormalText size={18} medium color={Colors.white}>
      {content} {tooltip ? <Tooltip message={tooltip} /> : null}
    </NormalText>
  );
};

const Figure = ({ value, unit }: { value: string | number; unit: string }) => (
  <NormalText size={12} color={Colors.white} maxFontSizeMultiplier={1.2}>
    <NormalText size={22} bold color={Colors.white}>
      {value}
    </NormalText>
    {unit}
  </NormalText>
);

/**
 * Minutes are padded to two digits and dropped at zero: 3 minutes show as 03m before the seconds,
 * and in the last minute only the seconds remain.
 */
const TimingBlock = ({ timeOutAt }: { timeOutAt: number }) => {
  const { minutes, seconds } = getTimeLabel(useSecondsLeft(() => getTimeDiff(timeOutAt)));
  return (
    <View accessible pointerEvents="none" style={styles.timing} testID="assistant_countdown">
      <NormalText size={12} color={Colors.white} style={styles.label}>
        {`${translate('confirmingIn')}:`}
      </NormalText>
      <View style={styles.figures}>
        {Number(minutes) > 0 && <Figure value={String(minutes).padStart(2, '0')} unit="m" />}
        <Figure value={seconds} unit="s" />
      </View>
    </View>
  );
};

/**
 * Hooks cannot be called conditionally, so the check for a missing deadline stands here and
 * TimingBlock, with its ticking hook, mounts only when there is a time to count to. A deadline of
 * 0 counts as missing.
 */
const TimeBlock = () => {
  const timeOutAt = useAppSelector(selectAssistantTimeoutAt);
  return timeOutAt ? <TimingBlock timeOutAt={timeOutAt} /> : null;
};

const SubTitle = () => {
  const subtext = useAppSelector(selectBrisel)?.subtext;
  if (!subtext) return null;
  return (
    <NormalText size={15} italic color={Colors.white} pointerEvents="none">
      {subtext}
    </NormalText>
  );
};

const BriselInfo = () => (
  <>
    <BigContent />
    <TimeBlock />
    <SubTitle />
  </>
);

/** Customer service looks for a driver. The card darkens as the search goes on. */
export const BriselAssistant = () => {
  const backgroundColor = useBgColorByBookingTimeType();
  const isFetching = useAppSelector(selectIsFetchingBrisel);
  // Until the store holds a current_stage, the shade takes the opacity of stage 1.
  const stage = useAppSelector(selectBrisel)?.current_stage ?? 1;
  // With box-none the empty area of the card lets touches through to what lies behind, while the
  // tooltip icon inside still receives its own. The shade comes first among the children, so it
  // darkens the background and the portrait and texts are painted over it.
  return (
    <View pointerEvents="box-none" style={[styles.card, { backgroundColor }]} testID="assistant">
      <View pointerEvents="none" style={[styles.shade, { opacity: getOpacity(stage) }]} />
      <ImageBlock />
      <View pointerEvents="box-none" style={styles.texts}>
        {isFetching ? <WaitingTime /> : <BriselInfo />}
      </View>
    </View>
  );
};

// Enlarged, the countdown has no room beside its label.
const isEnlarged = PixelRatio.getFontScale() > 1;

/**
 * The font scale is read once, when the module loads, so these styles do not follow a change made
 * while it stays loaded. At a scale of 1.3 the label loses its flex and the timing box its row
 * direction, and the figures fall below the label; the two conditions belong together.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row' },
  shade: { ...StyleSheet.absoluteFill, backgroundColor: Colors.black },
  portraitFrame: { alignSelf: 'flex-end' },
  portrait: { width: 136, height: 190 },
  texts: { flex: 1, justifyContent: 'center', gap: 8, paddingVertical: 6, paddingRight: 10 },
  label: isEnlarged ? {} : { flex: 1 },
  figures: { flexDirection: 'row', gap: 4 },
  timing: {
    ...(isEnlarged ? {} : { flexDirection: 'row', alignItems: 'center' }),
    columnGap: 4,
    paddingVertical: 5,
    paddingHorizontal: 8,
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.4)',
    borderRadius: 5,
    backgroundColor: Colors.socialApple01,
  },
});
