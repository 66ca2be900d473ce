/*
 * Lists an island's ports under a header that folds them away. Pressing the header flips
 * `isExpanded`, an effect animates the shared height towards the measured height of the list or to
 * 0, and both the body and the chevron take their style from that one value, so they move in step.
 * Selecting a port dispatches it with the LCL data from the context, and the selected id comes
 * back through the same context to highlight its row.
 */
import { pushRoute } from '@common/navigation/navigation';
import { Modules } from '@common/navigation/routes';
import { useAppDispatch } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { Image } from '@common/ui/Image';
import { NormalText } from '@common/ui/Text';
import { translate } from '@vehicle/translate';
import { Images } from '@vehicle/ui/images';
import { useEffect, useState } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import Animated, {
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { useLocationProviderValues } from '../../LocationContext';
import { selectPort } from '../../lclLocation';
import type { Port } from '../../types';
import type { IslandGroup } from './islands';
import { PortDescription } from './PortDescription';

/**
 * A null link is turned into undefined before it goes to the web view's route.
 */
const openPortPage = ({ infoLink }: Port) =>
  pushRoute(Modules.WEB_VIEW, { uri: infoLink ?? undefined, title: 'Detail' });

const PortRow = ({ port }: { port: Port }) => {
  const { lclData, portIdSelected } = useLocationProviderValues();
  const dispatch = useAppDispatch();
  // Selection isn't kept in the row. It follows the id in the context, so choosing another port
  // clears this one's highlight.
  const isSelected = port.portId === portIdSelected;
  return (
    <View style={styles.port}>
      <View style={styles.texts}>
        <NormalText size={14} color={Colors.lightBlack}>
          {port.portName}
        </NormalText>
        <PortDescription item={port} onInfoPress={openPortPage} />
      </View>
      <TouchableOpacity
        onPress={() => dispatch(selectPort(port, lclData))}
        hitSlop={8}
        accessibilityRole="button"
        accessibilityLabel={`${translate('textSelect')} ${port.portName ?? port.address ?? ''}`}
        accessibilityState={{ selected: isSelected }}
        style={[styles.select, isSelected && styles.selected]}
        testID={`btn_select_port_${port.portId}`}
      >
        <NormalText size={12} color={isSelected ? Colors.white : Colors.lightBlack}>
          {translate('textSelect')}
        </NormalText>
      </TouchableOpacity>
    </View>
  );
};

export const Island = ({ data }: { data: IslandGroup }) => {
  const { islandName, ports, defaultExpanded } = data;
  // `defaultExpanded` counts on the first render only. After that the header's presses decide,
  // even if the group's data changes.
  const [isExpanded, setExpanded] = useState(defaultExpanded);
  // 0 means not measured yet. An island that starts expanded therefore stays at height 0 until its
  // first layout and then opens.
  const [fullHeight, setFullHeight] = useState(0);
  const [name, count] = [`${islandName ?? ''} `, `(${ports.length})`];
  const height = useSharedValue(0);
  // Also runs when the measured height changes, so an open island grows or shrinks with its rows.
  // A closed one keeps its target of 0.
  useEffect(() => {
    height.set(withTiming(isExpanded ? fullHeight : 0));
  }, [isExpanded, fullHeight]);

  const body = useAnimatedStyle(() => ({ height: height.get() }));
  const chevron = useAnimatedStyle(() => {
    // The angle follows the height: with a full height of 200, a height of 50 turns the chevron to
    // 135 degrees, and fully open gives 0. Before the first measurement there is no range to
    // interpolate over, so it rests at 180.
    const turned = fullHeight ? interpolate(height.get(), [0, fullHeight], [180, 0]) : 180;
    return { transform: [{ rotate: `${turned}deg` }] };
  });

  // The rows stay mounted while folded, so `aria-hidden` is what keeps the clipped ones from being
  // read out.
  return (
    <View>
      <TouchableOpacity
        onPress={() => setExpanded(!isExpanded)}
        accessibilityRole="button"
        aria-expanded={isExpanded}
        style={styles.header}
        testID={`island_${data.islandId}`}
      >
        <NormalText medium size={14} color={Colors.lightBlack} style={styles.texts}>
          {name}
          <NormalText size={12} color={Colors.gray1}>
            {count}
          </NormalText>
        </NormalText>
        <Animated.View style={chevron}>
          <Image
            source={Images.chevronUpIcon}
            tintColor={isExpanded ? Colors.gray1 : Colors.grassTwo}
            resizeMode="contain"
            style={styles.chevron}
          />
        </Animated.View>
      </TouchableOpacity>
      <Animated.View style={[styles.body, body]} aria-hidden={!isExpanded}>
        <View
          style={styles.ports}
          onLayout={({ nativeEvent }) => {
            const laidOut = nativeEvent.layout.height;
            // A layout of 0 is ignored, so a height that was once measured isn't lost.
            if (laidOut > 0) setFullHeight(laidOut);
          }}
        >
          {ports.map((port) => (
            <PortRow key={port.portId} port={port} />
          ))}
        </View>
      </Animated.View>
    </View>
  );
};

/**
 * `ports` is positioned absolutely so that it takes its natural height even while the body around
 * it is 0 high. In the normal flow the measurement would depend on the very height it is meant to
 * supply. The body's hidden overflow does the clipping.
 */
const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    paddingHorizontal: 12,
    paddingVertical: 8,
    backgroundColor: Colors.greyThree,
  },
  texts: { flex: 1 },
  chevron: { width: 14, height: 14 },
  body: { overflow: 'hidden' },
  ports: { position: 'absolute', top: 0, left: 0, right: 0 },
  port: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 12,
    paddingVertical: 10,
    gap: 12,
    borderBottomWidth: 1,
    borderBottomColor: Colors.whiteFive,
  },
  select: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 64,
    minHeight: 30,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Colors.grayBorder,
  },
  selected: { borderColor: '#049129', backgroundColor: Colors.grassFive },
});
