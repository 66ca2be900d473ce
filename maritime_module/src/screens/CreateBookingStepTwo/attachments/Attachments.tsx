/*
 * Draws the row of attachment places for one booking item. The files come from the store, and one
 * empty place follows them while there is room for more. Each place is a File that is told its
 * position, and that position is what it uploads to or removes from.
 */
import { Text } from '@common/ui/Text';
import { useItemData } from '@maritime/state/createBooking/hooks';
import { translate } from '@maritime/translate';
import { MaritimeColors } from '@maritime/ui/colors';
import range from 'lodash/range';
import { StyleSheet, View } from 'react-native';
import { type FieldProps, INPUT_SPACING } from '../fields/layout';
import { SectionTitle } from '../fields/SectionTitle';
import { File } from './File';

const MOST_FILES = 3;

export const Attachments = ({ index, editable }: FieldProps) => {
  const files = useItemData(index, 'itemAttachmentFiles') ?? [];
  // No file gives 1 tile, 2 files give 3, and 3 files still give 3, as the empty tile goes at the
  // limit. A longer list would show each of its files.
  const tiles = files.length < MOST_FILES ? files.length + 1 : files.length;
  return (
    <View>
      <SectionTitle title={translate('attachments')} optional />
      <View style={styles.row}>
        {range(tiles).map((position) => (
          <View key={position} style={styles.place}>
            <File
              data={files[position]}
              itemIndex={index}
              fileIndex={position}
              disabled={!editable}
            />
          </View>
        ))}
      </View>
      <Text size={13} color={MaritimeColors.warmGrey} style={styles.limit}>
        {translate('uploadUpTo')}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  // The gap after the third tile lies outside the row.
  row: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 12, marginRight: -INPUT_SPACING },
  place: { width: '33.33%', paddingRight: INPUT_SPACING },
  limit: { marginTop: 8 },
});
