/*
 * Puts the timeline step now in progress in a strip, and a press on that strip opens the timeline
 * layer. The entries come from the store, getStepUnderWay picks one of them, and the component
 * draws it. Nothing is drawn without such a step, for an outbound booking, or when the caller says
 * unavailable.
 */
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import type { TimelineEntry } from '@vehicle/booking/timeline';
import { openLayer } from '@vehicle/core/appSlice';
import { TIMELINE_STATUS, TIMELINE_TYPE } from '@vehicle/core/enums';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import { Pressable, StyleSheet } from 'react-native';
import { BACKDROP } from '../popups/backdrop';
import { TimelineItem } from '../popups/TimelineItem';
import { selectTimelines } from '../selectors';

/** While the driver serves other recipients, the customer's own next stop stands for them. */
const getStepUnderWay = (timelines: TimelineEntry[]) => {
  // With no step in progress this is -1, and reading that index gives undefined, so the label
  // stays away.
  const position = timelines.findIndex(({ status }) => status === TIMELINE_STATUS.IN_PROGRESS);
  const step = timelines[position];
  // A divider in progress at index 2 yields entry 3; if the divider is the last entry, the result
  // is undefined.
  return step?.type === TIMELINE_TYPE.DIVIDER ? timelines[position + 1] : step;
};

type TimelineLabelProps = { isInbound: boolean; unavailable: boolean };

/** The step at which a shared booking stands; it opens all of them. */
export const TimelineLabel = ({ isInbound, unavailable }: TimelineLabelProps) => {
  const dispatch = useAppDispatch();
  const step = getStepUnderWay(useAppSelector(selectTimelines));
  if (!step || !isInbound || unavailable) return null;

  const modalProps = {
    ...BACKDROP,
    showFullScreen: false,
    turnOnAnimated: false,
    allowCollapse: false,
  };
  return (
    <Pressable
      accessibilityRole="button"
      onPress={() => dispatch(openLayer({ name: LAYER_NAME.TIMELINE, modalProps }))}
      style={styles.strip}
      testID="timeline_label"
    >
      <TimelineItem timeline={step} isLabel />
    </Pressable>
  );
};

const styles = StyleSheet.create({
  strip: { borderBottomWidth: 1, borderBottomColor: Colors.grayBorder },
});
