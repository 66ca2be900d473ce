import { Image as CachedImage, type ImageProps as CachedImageProps } from 'expo-image';
import { useState } from 'react';
import type { ImageStyle, StyleProp } from 'react-native';

export type ImageSource = number | { uri?: string | null; width?: number; height?: number };

type ImageProps = Omit<
  CachedImageProps,
  'source' | 'defaultSource' | 'style' | 'resizeMode' | 'tintColor'
> & {
  source?: ImageSource | null;
  /** Shown until the picture is there, and instead of one that is missing or cannot be loaded. */
  defaultSource?: ImageSource;
  /** "immutable": the address never changes its picture, which may therefore be kept for good. */
  caching?: 'immutable' | 'web' | 'cacheOnly';
  /** "shrink" is "contain" that never enlarges. */
  resizeMode?: keyof typeof FITS;
  tintColor?: string;
  style?: StyleProp<ImageStyle>;
};

const FITS = {
  cover: 'cover',
  contain: 'contain',
  stretch: 'fill',
  center: 'none',
  shrink: 'scale-down',
} as const;

const addressOf = (source: ImageProps['source']) =>
  source && typeof source === 'object' && typeof source.uri === 'string' ? source.uri : undefined;

const toCached = (source: ImageProps['source']) =>
  typeof source === 'number' ? source : source?.uri ? { ...source, uri: source.uri } : null;

export const Image = ({
  source,
  defaultSource,
  caching,
  resizeMode = 'cover',
  onError,
  accessibilityLabel,
  style,
  ...rest
}: ImageProps) => {
  const [failed, setFailed] = useState<string | null>();
  const address = addressOf(source);
  const missing = !source || (typeof source === 'object' && !address);
  const instead = missing || (!!address && address === failed);
  const size =
    source && typeof source === 'object' ? { width: source.width, height: source.height } : null;

  return (
    <CachedImage
      // Without a text it is decoration, which screen readers pass over.
      accessible={Boolean(accessibilityLabel)}
      accessibilityLabel={accessibilityLabel ?? ''}
      {...rest}
      source={toCached(instead ? defaultSource : source)}
      placeholder={instead ? null : toCached(defaultSource)}
      placeholderContentFit={FITS[resizeMode]}
      contentFit={FITS[resizeMode]}
      cachePolicy={caching === 'immutable' ? 'memory-disk' : 'disk'}
      onError={(event) => {
        setFailed(address);
        onError?.(event);
      }}
      style={[size, style]}
    />
  );
};
