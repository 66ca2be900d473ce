/*
 * Lays out the main services as a grid of picture cards. useMainServices gives the section's
 * title, its entries and whether it is shown, and a press on a card goes to openService with that
 * entry. CardItem only draws; the position in the list and the source of the picture are worked
 * out in WidgetService.
 */
import { Colors } from '@common/ui/colors';
import { Image, type ImageSource } from '@common/ui/Image';
import { Text } from '@common/ui/Text';
import { Touchable } from '@common/ui/Touchable';
import { StyleSheet, View } from 'react-native';
import { GAP, Section, surface } from '../Section';
import { useMainServices } from './content';
import { useOpenEntry } from './useOpenEntry';

type CardItemProps = {
  image?: ImageSource;
  title?: string | null;
  subText?: string | null;
  label?: string | null;
  /**
   * Sets the full width and also larger texts and padding.
   */
  isWide: boolean;
  onPress: () => void;
  testId: string;
};

const CardItem = ({ image, title, subText, label, isWide, onPress, testId }: CardItemProps) => (
  <Touchable
    onPress={onPress}
    activeOpacity={0.85}
    style={[styles.card, isWide && styles.wide]}
    testID={testId}
  >
    <View style={styles.frame}>
      <Image source={image} style={styles.picture} />
    </View>
    <View style={[styles.texts, isWide && styles.wideTexts]}>
      <View style={styles.heading}>
        <Text bold size={isWide ? 18 : 15}>
          {title}
        </Text>
        {label ? (
          <View style={styles.badge}>
            <Text bold size={10}>
              {label}
            </Text>
          </View>
        ) : null}
      </View>
      <Text size={isWide ? 14 : 12} color={Colors.dimGray}>
        {subText}
      </Text>
    </View>
  </Touchable>
);

/** The services, two in a row. Of an odd number, the first has a row to itself. */
export const WidgetService = () => {
  const { show, name, body, isLocal } = useMainServices();
  const { openService } = useOpenEntry();
  // A missing body counts as an empty list, which leaves the section with its title alone.
  const cards = body ?? [];

  // Hiding the section is decided after both hooks have run, since React does not allow a hook to
  // be skipped between renders.
  if (!show) return null;
  return (
    <Section title={name}>
      <View style={styles.cards}>
        {cards.map((card, index) => {
          // The index keeps the key unique when two entries have the same data_type.
          const testId = `${card.data_type}${index}`;
          // With isLocal set, the image is passed on as a ready source; otherwise it is taken as
          // an address and wrapped in a uri object, with '' for a missing one.
          const { image } = card;
          return (
            <CardItem
              key={testId}
              image={isLocal ? (image as ImageSource) : { uri: String(image ?? '') }}
              title={card.title}
              subText={card.content}
              label={card.label}
              isWide={index === 0 && cards.length % 2 === 1}
              onPress={() => openService(card)}
              testId={testId}
            />
          );
        })}
      </View>
    </Section>
  );
};

/**
 * A basis of 40% puts two cards in a row, as a third would make 120%, and flexGrow then fills the
 * rest. With 5 cards, 5 % 2 is 1, so the first takes 100% and the other 4 make two full rows. The
 * frame's aspect ratio holds the picture's place before it has loaded.
 */
const styles = StyleSheet.create({
  cards: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP },
  card: { ...surface, flexGrow: 1, flexBasis: '40%', overflow: 'hidden' },
  wide: { flexBasis: '100%' },
  frame: { aspectRatio: 2, backgroundColor: Colors.grassTen },
  picture: { position: 'absolute', width: '100%', height: '100%' },
  texts: { gap: 3, padding: 10 },
  wideTexts: { padding: 14 },
  heading: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6 },
  badge: {
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: 8,
    backgroundColor: Colors.yellowTag,
  },
});
