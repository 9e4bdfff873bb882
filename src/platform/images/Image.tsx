import { StyleSheet, View, type ViewProps } from 'react-native';
import type { ImageProps } from './imageTypes';
import './Image.css';

/**
 * A plain `img`; browsers ask for WebP by themselves. The web form of `expo-image` forces a layout
 * in every render and renders three times for each source, which drops frames in a scrolling list.
 */
export function Image({
  ref,
  source,
  contentFit = 'cover',
  priority,
  onLoad,
  onError,
  onLoadEnd,
  style,
  testID,
}: ImageProps) {
  // On the web the bundler turns a bundled image into its URL, or into a record with `uri`.
  const uri = typeof source === 'object' ? source.uri : source?.toString();
  return (
    <View ref={ref} testID={testID} style={[styles.box, style as ViewProps['style']]}>
      {uri ? (
        <img
          // An `img` would keep showing its previous source until the new one has loaded.
          key={uri}
          ref={cancelWhenRemoved}
          alt=""
          fetchPriority={priority === 'high' ? 'high' : undefined}
          src={uri}
          className="picture"
          style={{ objectFit: contentFit }}
          onLoad={() => {
            onLoad?.();
            onLoadEnd?.();
          }}
          onError={({ currentTarget }) => {
            // Hides the browser's broken-image icon.
            currentTarget.hidden = true;
            onError?.();
            onLoadEnd?.();
          }}
        />
      ) : null}
    </View>
  );
}

export function prefetchImage(uri: string): void {
  document.createElement('img').src = uri;
}

/** A browser goes on loading an `img` that nothing shows any more. */
const cancelWhenRemoved = (picture: HTMLImageElement) => () => {
  if (!picture.complete) picture.removeAttribute('src');
};

const styles = StyleSheet.create({ box: { overflow: 'hidden' } });
