/*
 * Draws one stop of a route: an icon for origin or destination, with one or two lines of address
 * beside it. The first line reports when it wraps, and the icon is then set a little lower. A
 * completed stop turns its icon green and keeps room free at the right of the text.
 */
import { Icons } from '@common/icons/Icons';
import { whenWrapped } from '@common/platform/textWrap';
import { Colors } from '@common/ui/colors';
import { commonStyles } from '@common/ui/commonStyles';
import { NormalText } from '@common/ui/Text';
import { translate } from '@maritime/translate';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

/** The height of a line on the cards of a booking's places. */
export const LINE = 20;

type AddressFieldProps = {
  primaryAddress?: string | null;
  secondaryAddress?: string | null;
  /** All but "Pickup" are destinations. */
  addressType?: string | null;
  /**
   * Also gives a destination's icon a white label in place of its default colour.
   */
  isCompleted?: boolean;
};

/**
 * The test is an exact match, so "pickup" in small letters, null or a missing type gives the
 * destination icon.
 */
const StopIcon = ({ addressType, isCompleted }: AddressFieldProps) =>
  addressType === 'Pickup' ? (
    <Icons.CircleFromIcon
      label={translate('FR')}
      color={isCompleted ? Colors.emeraldGreen : Colors.azure}
    />
  ) : (
    <Icons.CircleToIcon
      label={translate('TO')}
      color={isCompleted ? Colors.emeraldGreen : Colors.sunflowerYellow}
      titleColor={isCompleted ? Colors.white : undefined}
    />
  );

/** For a card with `commonStyles.locationContainer`: the icon stands in that card's margin. */
export const AddressField = ({
  primaryAddress,
  secondaryAddress,
  addressType,
  isCompleted = false,
}: AddressFieldProps) => {
  // Holds the address that wrapped and not a plain flag. When the field is given another address
  // the two no longer match, and the icon goes back up until the new text has wrapped too.
  const [wrapped, setWrapped] = useState<string | null>();
  // Without the `Boolean` check a missing address would count as wrapped, since undefined equals
  // the undefined that the state starts with.
  const isWrapped = Boolean(wrapped) && wrapped === primaryAddress;
  return (
    <View style={commonStyles.itemContainer} testID="address_field">
      <View style={[commonStyles.itemLeftIcon, styles.icon, isWrapped && styles.lowered]}>
        <StopIcon addressType={addressType} isCompleted={isCompleted} />
      </View>
      <View style={[commonStyles.itemRightContent, isCompleted && styles.besideChevron]}>
        <NormalText
          size={15}
          {...whenWrapped(() => setWrapped(primaryAddress), LINE)}
          style={styles.line}
        >
          {primaryAddress}
        </NormalText>
        {!!secondaryAddress && (
          <NormalText size={15} style={styles.line}>
            {secondaryAddress}
          </NormalText>
        )}
      </View>
    </View>
  );
};

/**
 * `lowered` replaces the -2 of `icon` with 2, so the icon moves down by 4. The `minHeight` keeps a
 * line's room even when the primary address is empty.
 */
const styles = StyleSheet.create({
  icon: { top: -2 },
  lowered: { top: 2 },
  line: { minHeight: LINE, lineHeight: LINE },
  besideChevron: { marginRight: 20 },
});
