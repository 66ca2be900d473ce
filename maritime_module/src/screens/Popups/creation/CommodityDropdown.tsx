/*
 * Lets the customer search the commodities and pick one for a package. The typed text stays local
 * and filters the list from the server configuration, while the choice goes back through the two
 * callbacks of the layer. Choosing, tapping outside and pressing the chevron all end by closing
 * the layer, but the last two leave the package as it was.
 */
import { Icons } from '@common/icons/Icons';
import { useAppDispatch } from '@common/state/store';
import { FONTS } from '@common/ui/fonts';
import { noOutline } from '@common/ui/Input';
import { SCREEN_HEIGHT } from '@common/ui/sizes';
import { Text } from '@common/ui/Text';
import { isSameId } from '@common/utils/isSameId';
import { formatCommodityAllias } from '@maritime/core/formats';
import type { LayerProps } from '@maritime/core/layers';
import { closeLayer } from '@maritime/state/app/appSlice';
import { useKeyboardAttr } from '@maritime/state/app/hooks';
import { useCommodities } from '@maritime/state/serverConfig/hooks';
import type { Commodity } from '@maritime/state/serverConfig/types';
import { translate } from '@maritime/translate';
import { MaritimeColors } from '@maritime/ui/colors';
import { useState } from 'react';
import { FlatList, Pressable, StyleSheet, TextInput, View } from 'react-native';
import { findCommodities, placeholderOf } from './commodities';

/** A searchable list that lies over the commodity field of a package. */
export const CommodityDropdown = ({
  style: { top },
  value,
  onChange,
  onChangeCommodityName,
}: LayerProps<'commodityDropdown'>) => {
  const dispatch = useAppDispatch();
  const commodities = useCommodities();
  const keyboard = useKeyboardAttr();
  const [search, setSearch] = useState('');
  // Undefined when no commodity has this id; the field then shows the plain 'select' text and no
  // row is highlighted.
  const current = commodities.find(({ id }) => isSameId(id, value));

  // Closes through the store, as the layer's own props are used here for the position and the
  // value.
  const close = () => dispatch(closeLayer());
  // Reports the id and the name separately, then closes. A commodity without a name passes an
  // empty string, so the name of an earlier choice does not linger beside the new id.
  const choose = ({ id, commodity }: Commodity) => {
    onChange(id);
    onChangeCommodityName(commodity ?? '');
    close();
  };

  // The outside area comes first and so lies under the box, catching the taps that miss it. The
  // box ends above the keyboard: with a screen of 800, a top of 200 and a keyboard of 300, it may
  // be 300 high. Taps persist in the list, so a row can be chosen in one tap while the keyboard is
  // open. Rows are matched to `current` by identity, so the search must hand back the same objects
  // for the highlight to work.
  return (
    <View style={styles.fill}>
      <Pressable
        accessible={false}
        testID="commodityOutside"
        style={StyleSheet.absoluteFill}
        onPress={close}
      />
      <View style={[styles.box, { top, maxHeight: SCREEN_HEIGHT - top - keyboard.height }]}>
        <View style={styles.search}>
          <TextInput
            autoFocus
            autoCorrect={false}
            testID="commoditySearch"
            accessibilityLabel={translate('select')}
            placeholder={current ? placeholderOf(current) : translate('select')}
            placeholderTextColor={MaritimeColors.warmGrey}
            value={search}
            onChangeText={setSearch}
            style={[styles.input, !search && styles.emptyInput]}
          />
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={translate('back')}
            style={styles.chevron}
            onPress={close}
          >
            <Icons.IndentUpIcon />
          </Pressable>
        </View>
        <FlatList
          testID="commodityDropdown"
          data={findCommodities(commodities, search, current)}
          keyExtractor={({ id }) => String(id)}
          initialNumToRender={20}
          keyboardShouldPersistTaps="always"
          renderItem={({ item }) => (
            <Pressable
              accessibilityRole="button"
              style={[styles.row, item === current && styles.currentRow]}
              onPress={() => choose(item)}
            >
              <Text h5 color={item === current ? MaritimeColors.white : MaritimeColors.black}>
                {formatCommodityAllias(item.aliasName)}
              </Text>
            </Pressable>
          )}
        />
      </View>
    </View>
  );
};

/**
 * `overflow: 'hidden'` clips the rows to the rounded corners. `minWidth: 0` lets the input shrink
 * so that the chevron keeps its 44 of width. `emptyInput` sets the placeholder in italics and is
 * dropped with the first typed character. Rows have a minimum height rather than a fixed one, so a
 * long or enlarged name can wrap.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  box: {
    position: 'absolute',
    left: 20,
    right: 20,
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: MaritimeColors.grass,
    borderRadius: 6,
    backgroundColor: MaritimeColors.white,
  },
  search: { flexDirection: 'row', minHeight: 44 },
  input: {
    flex: 1,
    minWidth: 0,
    paddingHorizontal: 12,
    fontFamily: FONTS.REGULAR,
    fontSize: 16,
    color: MaritimeColors.black,
    ...noOutline,
  },
  emptyInput: { fontFamily: FONTS.ITALIC },
  chevron: { width: 44, alignItems: 'center', justifyContent: 'center' },
  row: {
    justifyContent: 'center',
    minHeight: 44,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: MaritimeColors.whiteTwo,
  },
  currentRow: { backgroundColor: MaritimeColors.grass },
});
