import {
  type StyleProp,
  StyleSheet,
  Text,
  type TextProps,
  type TextStyle,
  View,
  type ViewProps,
} from 'react-native';
import { linkProps } from '@/platform/navigation/linkProps';
import { isSafeLink } from '@/platform/navigation/ownLinks';
import { FontFamilies } from '../theme/fontFamilies';
import { type TextBlock, textBlocks } from './textBlocks';

/** A style for each element; an entry replaces the default style of that element. */
type RichTextStylesheet = Partial<
  Record<'p' | 'strong' | 'em' | 'a' | 'ul' | 'ol' | 'li' | 'mark', StyleProp<TextStyle>>
>;

interface RichTextProps extends ViewProps {
  /** An HTML fragment. */
  text?: string | null;
  stylesheet?: RichTextStylesheet;
  /** Props for every paragraph, such as `numberOfLines`. */
  textComponentProps?: TextProps;
  /** Sets paragraphs apart by `paragraphBreak`. */
  addLineBreaks?: boolean;
  paragraphBreak?: string;
}

/** An empty last line has no height without a character in it. */
const ZERO_WIDTH_SPACE = '\u200B';

/** No spacing between list items or after the last block. */
function isParagraphEnd(blocks: TextBlock[], index: number): boolean {
  const next = blocks[index + 1];
  return next !== undefined && !(blocks[index]?.marker && next.marker);
}

/** Falls back to the app's font where a style has no `fontFamily`. */
function withDefaultFont(style: StyleProp<TextStyle>): StyleProp<TextStyle> {
  const hasFont = StyleSheet.flatten(style)?.fontFamily;
  return hasFont ? style : [style, { fontFamily: FontFamilies.INTER_REGULAR }];
}

/** An HTML fragment as native text. */
export function RichText({
  text,
  stylesheet,
  textComponentProps,
  addLineBreaks = false,
  paragraphBreak = '\n\n',
  ...props
}: RichTextProps) {
  if (!text) return null;
  const styleByTag: RichTextStylesheet = { ...defaultStyles, ...stylesheet };
  const stylesOf = (tags: string[]) =>
    tags.map((tag) => styleByTag[tag as keyof RichTextStylesheet]);
  const blocks = textBlocks(text);

  return (
    <View testID="html-text" {...props}>
      {blocks.map(({ tags, marker, spans }, index) => (
        // Blocks and runs have no ids, so the index is the key.
        <Text key={index} {...textComponentProps} style={withDefaultFont(stylesOf(tags))}>
          {marker && `${marker} `}
          {spans.map((span, place) => {
            // Fragments are untrusted input: an unsafe link is rendered as plain text.
            const isLink = span.href !== undefined && isSafeLink(span.href);
            if (!isLink && span.tags.length === 0) return span.text;
            return (
              <Text
                key={place}
                style={stylesOf(span.tags.filter((tag) => isLink || tag !== 'a'))}
                {...(isLink && span.href && linkProps(span.href))}
              >
                {span.text}
              </Text>
            );
          })}
          {addLineBreaks && isParagraphEnd(blocks, index) && paragraphBreak + ZERO_WIDTH_SPACE}
        </Text>
      ))}
    </View>
  );
}

const defaultStyles = StyleSheet.create({
  strong: { fontWeight: '800' },
  em: { fontStyle: 'italic' },
  a: { textDecorationLine: 'underline' },
});
