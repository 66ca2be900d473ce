/*
 * Shows the news section of the front page. useWhatNews supplies the entries, newsRows groups them
 * into rows of one or two, and each entry becomes a touchable card that passes its press to
 * openNews. WhatNewsCard then draws the entry either as a bare picture or as a picture with texts.
 */
import { Colors } from '@common/ui/colors';
import { Image } from '@common/ui/Image';
import { Text } from '@common/ui/Text';
import { IMAGE_POSITION } from '@portal/core/constants';
import { joined } from '@portal/core/utils';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { GAP, Section, surface } from '../Section';
import { hasText, newsRows, useWhatNews } from './content';
import { useOpenEntry } from './useOpenEntry';

type WhatNewsCardProps = Partial<
  Record<'imagePosition' | 'header' | 'message' | 'imageUri', string | null>
>;

const WhatNewsCard = ({ imagePosition, header, message, imageUri }: WhatNewsCardProps) => {
  // Without a known position the picture fills the card and the texts are not drawn; they still
  // reach screen readers through the accessibilityLabel of the touchable around it.
  if (!hasText(imagePosition)) return <Image source={{ uri: imageUri }} style={styles.poster} />;
  // The picture comes first in the tree, so TOP needs no extra style; for BOTTOM the column is
  // reversed and the texts move above it.
  return (
    <View style={[styles.parts, imagePosition === IMAGE_POSITION.BOTTOM && styles.reversed]}>
      <Image source={{ uri: imageUri }} style={styles.picture} />
      <View style={styles.texts}>
        <Text medium size={15}>
          {header}
        </Text>
        <Text size={12} color={Colors.dimGray}>
          {message}
        </Text>
      </View>
    </View>
  );
};

export const WhatNews = () => {
  const news = useWhatNews();
  const { openNews } = useOpenEntry();

  // Must stay below the hooks, which React needs to run in the same order on every render.
  if (!news) return null;
  // An entry without a url is announced as an image and does not fade when pressed.
  return (
    <Section title={news.name}>
      {newsRows(news.body ?? []).map((row, line) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: news have no ids, and never change places
        <View key={line} style={styles.row}>
          {row.map((entry, place) => (
            <TouchableOpacity
              // biome-ignore lint/suspicious/noArrayIndexKey: as the rows
              key={place}
              accessibilityRole={entry.url ? 'link' : 'image'}
              accessibilityLabel={joined([entry.title, entry.content], '. ')}
              activeOpacity={entry.url ? 0.85 : 1}
              onPress={() => openNews(entry)}
              style={[styles.card, entry.image_position ? styles.half : null]}
              testID={`news_${line}_${place}`}
            >
              <WhatNewsCard
                imagePosition={entry.image_position}
                header={entry.title}
                message={entry.content}
                imageUri={entry.image}
              />
            </TouchableOpacity>
          ))}
        </View>
      ))}
    </Section>
  );
};

/**
 * Cards share a row evenly through flex: 1. The limit in half matters for a card with texts that
 * is alone in its row: it keeps to half the width instead of stretching.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: GAP },
  card: { ...surface, flex: 1, overflow: 'hidden' },
  half: { maxWidth: '50%' },
  parts: { flexGrow: 1, justifyContent: 'space-between' },
  reversed: { flexDirection: 'column-reverse' },
  // It grows beside a card with a long text.
  poster: { flexGrow: 1, height: 230, backgroundColor: Colors.grassTen },
  picture: { height: 125, backgroundColor: Colors.grassTen },
  texts: { gap: 4, padding: 12 },
});
