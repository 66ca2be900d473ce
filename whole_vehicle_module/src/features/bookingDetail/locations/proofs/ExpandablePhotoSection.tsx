/*
 * Draws a titled row with a photo count that unfolds into an image carousel, followed by a
 * divider. Each section keeps its own open state, so several can be open at once. With no images
 * it draws nothing, divider included, which lets callers render it without checking first.
 */
import { Icons } from '@common/icons/Icons';
import { Colors } from '@common/ui/colors';
import { NormalText } from '@common/ui/Text';
import { translate } from '@vehicle/translate';
import { ImageCarousel } from '@vehicle/ui/photos/ImageCarousel';
import { type ReactNode, useState } from 'react';
import { Pressable, StyleSheet, TouchableOpacity } from 'react-native';
import { Divider, proofStyles } from './shared';

type ExpandablePhotoSectionProps = {
  title: string;
  images: string[];
  /**
   * Stands above the carousel and unfolds with it.
   */
  additionalContent?: ReactNode;
};

export const ExpandablePhotoSection = ({
  title,
  images,
  additionalContent,
}: ExpandablePhotoSectionProps) => {
  // Has to come before the empty check, as hooks must run on every render. The section also stays
  // open if its list is empty for a while and then fills again.
  const [isOpen, setOpen] = useState(false);
  if (images.length === 0) return null;
  return (
    <>
      <TouchableOpacity
        accessibilityRole="button"
        aria-expanded={isOpen}
        onPress={() => setOpen(!isOpen)}
        style={proofStyles.titleRow}
      >
        <NormalText size={12} medium style={proofStyles.title}>
          {title}
        </NormalText>
        <NormalText size={12} color={Colors.graySix}>
          {`${images.length} ${translate(images.length > 1 ? 'Photos' : 'Photo')}`}
        </NormalText>
        <Icons.ChevronDown rotation={isOpen ? 180 : 0} />
      </TouchableOpacity>
      {isOpen && (
        // Keeps taps from the card: one on the viewer would fold it, and the viewer would go with it.
        <Pressable accessible={false} focusable={false} style={styles.photos}>
          {additionalContent}
          <ImageCarousel images={images} />
        </Pressable>
      )}
      <Divider />
    </>
  );
};

const styles = StyleSheet.create({ photos: { marginTop: -8, paddingBottom: 15, cursor: 'auto' } });
