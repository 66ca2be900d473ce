/*
 * Names a port, links to its page and draws it as a row between the doors. The title is shared
 * with the port picker, where an empty one makes the field fall back to its placeholder.
 */
import { Colors } from '@common/ui/colors';
import { Text } from '@common/ui/Text';
import type { LclPortData } from '@maritime/state/createBooking/types';
import { translate } from '@maritime/translate';
import { useOpenWebPage } from '@maritime/ui/LinkedText';
import { StyleSheet, View } from 'react-native';
import { InfoButton } from '../InfoButton';
import { MARKER_GAP, MARKER_SIZE } from './Field';

type PortProps = { port?: LclPortData | null };

export const portTitle = (port?: LclPortData | null) =>
  port?.portNameId ? `${translate('port')} ${port.portNameId}` : '';

/** Opens the page about the port, if there is one. */
export const PortInfo = ({ port }: PortProps) => {
  // The hook has to run before the early return, so that the order of hooks stays the same when
  // the link comes or goes.
  const openWebPage = useOpenWebPage();
  const uri = port?.infoLink;
  if (!uri) return null;
  return <InfoButton about={portTitle(port)} onPress={() => openWebPage(uri)} />;
};

export const PortRow = ({ port, color }: PortProps & { color: string }) =>
  port?.portNameId ? (
    <View>
      <View style={styles.line}>
        <View style={[styles.dot, { backgroundColor: color }]} />
        <Text size={13} numberOfLines={1} style={styles.name}>
          {portTitle(port)}
        </Text>
        <PortInfo port={port} />
      </View>
      {!!port.cityName && (
        <Text size={12} color={Colors.warmGreyThree} numberOfLines={1} style={styles.city}>
          {port.cityName}
        </Text>
      )}
    </View>
  ) : null;

const DOT = 12;

/**
 * The dot takes as much width as a marker: 10 + 12 + 10 = 32. Name and city both start at 32 + 8 =
 * 40, in line with the fields.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center' },
  dot: {
    width: DOT,
    height: DOT,
    marginHorizontal: (MARKER_SIZE - DOT) / 2,
    borderRadius: DOT / 2,
  },
  name: { flexShrink: 1, marginLeft: MARKER_GAP },
  city: { marginLeft: MARKER_SIZE + MARKER_GAP },
});
