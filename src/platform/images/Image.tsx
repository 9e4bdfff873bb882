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
          loading="lazy"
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

const asked = new Map<string, HTMLImageElement>();

/**
 * Asks for the pictures that a list will show next. One that the next call doesn't name has been
 * passed, so it no longer delays those in view.
 */
export function fetchAhead(uris: readonly string[]): void {
  const wanted = new Set(uris);
  for (const [uri, picture] of asked) {
    if (wanted.has(uri)) continue;
    cancelLoading(picture);
    asked.delete(uri);
  }
  for (const uri of wanted) {
    if (asked.has(uri)) continue;
    const picture = document.createElement('img');
    picture.src = uri;
    asked.set(uri, picture);
  }
}

const cancelWhenRemoved = (picture: HTMLImageElement) => () => cancelLoading(picture);

/** A browser goes on loading an `img` that nothing shows any more. */
function cancelLoading(picture: HTMLImageElement): void {
  if (!picture.complete) picture.removeAttribute('src');
}

const styles = StyleSheet.create({ box: { overflow: 'hidden' } });
