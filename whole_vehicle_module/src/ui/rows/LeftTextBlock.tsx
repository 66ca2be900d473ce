/*
 * Draws the text side of a row: the title with an optional eye button, then the description, then
 * the price. A text that is missing or empty takes no space, but the block itself still grows,
 * which keeps the control beside it at the far edge.
 */
import { Colors } from '@common/ui/colors';
import { Image } from '@common/ui/Image';
import { spoken } from '@common/ui/spoken';
import { NormalText } from '@common/ui/Text';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { Images } from '../images';
import type { VehicleRowProps } from './styles';

type LeftTextBlockProps = Pick<
  VehicleRowProps,
  'title' | 'price' | 'description' | 'onPressEyeIcon'
>;

/**
 * The eye belongs to the title, so without a title it isn't drawn even if onPressEyeIcon is set.
 * Each condition ends in null because React Native refuses an empty string as a direct child of a
 * View.
 */
export const LeftTextBlock = ({
  title,
  price,
  description,
  onPressEyeIcon,
}: LeftTextBlockProps) => (
  <View style={styles.block}>
    {title ? (
      <View style={styles.titleRow}>
        <NormalText
          size={14}
          color={Colors.blackTwo}
          style={[styles.title, !onPressEyeIcon && styles.titleAlone]}
          testID="service"
        >
          {title}
        </NormalText>
        {onPressEyeIcon && (
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityLabel={`${spoken('moreInformation')}: ${title}`}
            hitSlop={10}
            onPress={onPressEyeIcon}
            style={styles.eye}
            testID="ic_eye"
          >
            <Image source={Images.eyeDark} style={styles.eyeImage} />
          </TouchableOpacity>
        )}
      </View>
    ) : null}
    {description ? (
      <NormalText size={12} medium color={Colors.warmGrey} style={styles.line}>
        {description}
      </NormalText>
    ) : null}
    {price ? (
      <NormalText size={12} medium color={Colors.grassFive} style={styles.line} testID="txt_price">
        {price}
      </NormalText>
    ) : null}
  </View>
);

/**
 * A long title shrinks and wraps, so the eye keeps its place beside it.
 */
const styles = StyleSheet.create({
  block: { flexGrow: 1, flexShrink: 1 },
  titleRow: { flexDirection: 'row', alignItems: 'center' },
  title: { flexShrink: 1 },
  titleAlone: { marginRight: 10 },
  eye: { marginLeft: 5, marginRight: 15 },
  eyeImage: { width: 16, height: 16 },
  line: { marginTop: 5, marginRight: 10 },
});
