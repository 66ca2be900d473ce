/*
 * Shows the priced options of one extra together with the terms to agree to. The extra is read
 * live from the store through selectorPath, while the marked option and the tick stay local until
 * confirm. That hands the option's id, the price difference and a tracking record to onConfirm and
 * then closes; storing the choice is left to the receiver. Cancel and the links in the server's
 * texts close the popup without confirming.
 */
import type { ServerPopup } from '@common/state/types';
import { CheckBox } from '@common/ui/CheckBox';
import { Colors } from '@common/ui/colors';
import { FONTS } from '@common/ui/fonts';
import { NormalText } from '@common/ui/Text';
import { TextMixHighlight } from '@common/ui/TextMixHighlight';
import { isSameId } from '@common/utils/isSameId';
import type { LAYER_NAME } from '@vehicle/core/layerNames';
import type { LayerProps } from '@vehicle/core/layers';
import { useCountryCode } from '@vehicle/features/createBooking/account/accountRules';
import { getSelectedOption } from '@vehicle/features/createBooking/extras/extraRules';
import { useVehicleSelector } from '@vehicle/features/createBooking/state/selectors';
import type { ExtraRequirement, PricingOption } from '@vehicle/features/createBooking/state/types';
import { translate } from '@vehicle/translate';
import { PopupArea } from '@vehicle/ui/dialogs/DialogV2';
import { openWebPageSoon } from '@vehicle/ui/dialogs/openWebPage';
import { ICON_POPUP_CENTER, PopupBadge } from '@vehicle/ui/dialogs/PopupBadge';
import { Images } from '@vehicle/ui/images';
import get from 'lodash/get';
import { useEffect, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, type TextStyle, View } from 'react-native';
import { ChoiceButtons } from './ChoiceButtons';

/**
 * The list may be null or missing, so that has to be stripped off before the type of one entry can
 * be taken.
 */
type Item = NonNullable<ServerPopup['popup_items']>[number];
type ServerTextProps = { item?: Item; style: TextStyle; onClose: () => void };

/**
 * The item's fields are spread first, so the style and the link handler given here win over fields
 * of the same name from the server.
 */
const ServerText = ({ item, style, onClose }: ServerTextProps) => (
  <TextMixHighlight
    {...item}
    defaultText="label"
    textStyle={style}
    onPressLink={() => {
      // The popup is asked to close before the page is requested, so that it does not stay open
      // over or behind it. A null link is passed on as undefined.
      onClose();
      openWebPageSoon(item?.link_url ?? undefined);
    }}
  />
);

type OptionProps = { option: PricingOption; isSelected: boolean; onPress: () => void };

const Option = ({ option, isSelected, onPress }: OptionProps) => {
  // Has to change along with the background below: white text on the green of the marked row, dark
  // text on the white of the others.
  const color = isSelected ? Colors.white : Colors.blackTwo;
  return (
    <Pressable
      accessibilityRole="radio"
      aria-checked={isSelected}
      onPress={onPress}
      style={[styles.option, isSelected ? styles.selected : styles.other]}
    >
      <NormalText size={15} color={color} style={styles.shrink} testID="coverage">
        {option.display_level_price}
      </NormalText>
      <NormalText size={15} color={color} style={styles.price} testID="txt_price">
        {option.display_fees}
      </NormalText>
    </Pressable>
  );
};

/** The options of an extra service, and the terms that come with them. */
export const Dropdown = ({
  selectorPath,
  onConfirm,
  onClose,
}: LayerProps<LAYER_NAME.DROP_DOWN>) => {
  // The path starts at the vehicle state, not at the root of the store. lodash's get gives
  // undefined where the path leads nowhere, which is why the type allows for it.
  const extra = useVehicleSelector((vehicle): ExtraRequirement | undefined =>
    get(vehicle, selectorPath),
  );
  const country = useCountryCode();
  // useState keeps the value of the first render, so the difference in confirm is measured against
  // the option that was selected on opening, even if the store changes meanwhile.
  const [start] = useState(getSelectedOption(extra));
  const [selectedId, setSelectedId] = useState(start?.id);
  const [isAgreed, setIsAgreed] = useState(true);

  // The extra can leave the store while the popup is open, and then there is nothing left to
  // choose from. Closing changes state outside this component, so it belongs in an effect and not
  // in the render.
  useEffect(() => {
    if (extra?.id == null) onClose();
  }, [extra?.id]);
  // Stands below the hooks because React needs the same ones in the same order on every render. It
  // leaves the popup blank until the effect above has closed it.
  if (!extra) return null;

  // Each text is found by its item_type within the one popup of type es_po. If the popup or the
  // item is missing, the result is undefined and ServerText renders without an item.
  const items = extra.popups?.find(({ popup_type }) => popup_type === 'es_po')?.popup_items;
  const itemOf = (type: string) => items?.find(({ item_type }) => item_type === type);
  const terms = itemOf('es_po_content_checkbox');
  const options = extra.pricings ?? [];

  const confirm = () => {
    const option = options.find(({ id }) => isSameId(id, selectedId));
    // With no option marked, confirming amounts to cancelling, whatever the tick says. With an
    // option marked but the tick taken off, the press does nothing and the popup stays.
    if (!option) return onClose();
    if (!isAgreed) return;
    const amount = option.fees ?? 0;
    const tracking = {
      extraServiceID: extra.id,
      extraServiceName: extra.name,
      amount,
      quantity: 1,
      country,
    };
    // Fees of 50 against 30 at the start hand over 20, and a cheaper option hands over a negative
    // number. Without an option at the start the full fees count.
    onConfirm(option.id, amount - (start?.fees ?? 0), tracking);
    // The question about an assigned driver may have taken this popup's place: that one stays.
    onClose();
  };

  return (
    <PopupArea>
      <View style={styles.popup} accessibilityViewIsModal testID="popup_view">
        <PopupBadge icon={extra.popup_icon_url || Images.insurance} size={ICON_POPUP_CENTER} />
        <View style={styles.card}>
          <ServerText item={itemOf('es_po_title')} style={styles.title} onClose={onClose} />
          <View style={styles.heads}>
            <NormalText size={15} color={Colors.white}>
              {translate('coverage')}
            </NormalText>
            <NormalText size={15} color={Colors.white}>
              {translate('price')}
            </NormalText>
          </View>
          <ScrollView
            accessibilityRole="radiogroup"
            alwaysBounceVertical={false}
            style={[styles.table, { minHeight: Math.min(options.length, 2) * ROW }]}
          >
            {options.map((option) => (
              <Option
                key={option.id}
                option={option}
                isSelected={isSameId(option.id, selectedId)}
                onPress={() => setSelectedId(option.id)}
              />
            ))}
          </ScrollView>
          <ScrollView alwaysBounceVertical={false} style={styles.agreement}>
            <CheckBox
              checked={isAgreed}
              onPress={() => setIsAgreed(!isAgreed)}
              title={<ServerText item={terms} style={styles.terms} onClose={onClose} />}
              accessibilityLabel={terms?.content ?? undefined}
              checkedColor={Colors.white}
              checkedStrokeColor={Colors.grassTwo}
              uncheckedColor={Colors.tomato}
              testID="cb_terms"
            />
          </ScrollView>
        </View>
        <ChoiceButtons
          no={translate('cancel')}
          yes={translate('confirm')}
          onNo={onClose}
          onYes={confirm}
        />
      </View>
    </PopupArea>
  );
};

/**
 * The least height of an option, and the measure for the table, which keeps room for two rows at
 * most: one option gives it a minimum of 40, five give 80. It may stand below the component
 * because it is read only when rendering, after the whole module has run.
 */
const ROW = 40;

const styles = StyleSheet.create({
  popup: { flexShrink: 1, marginHorizontal: 30 },
  card: {
    flexShrink: 1,
    marginBottom: 10,
    padding: 20,
    paddingTop: 40,
    borderRadius: 16,
    backgroundColor: Colors.grassFive,
  },
  title: {
    fontSize: 20,
    fontFamily: FONTS.MEDIUM,
    color: Colors.sunflowerYellowTwo,
    textAlign: 'center',
  },
  heads: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginTop: 15,
    marginBottom: 8,
    paddingHorizontal: 10,
  },
  // On a small screen the table gives way before the terms do, but never all of it.
  table: { flexGrow: 0, flexShrink: 100, maxHeight: 200, borderRadius: 6 },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 10,
    minHeight: ROW,
    paddingHorizontal: 10,
  },
  selected: { backgroundColor: Colors.green_0d730f },
  other: { borderBottomWidth: 1, borderBottomColor: Colors.grayTwo, backgroundColor: Colors.white },
  shrink: { flexShrink: 1 },
  price: { flexShrink: 0 },
  agreement: { flexGrow: 0, flexShrink: 1, marginTop: 15 },
  terms: { flexShrink: 1, fontSize: 14, color: Colors.white },
});
