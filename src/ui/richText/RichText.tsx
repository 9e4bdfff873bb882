import {
  type StyleProp,
  StyleSheet,
  Text,
  type TextProps,
  type TextStyle,
  View,
  type ViewProps,
} from 'react-native';
import { buildSettings } from '@/platform/buildSettings';
import { linkProps } from '@/platform/navigation/linkProps';
import { generateTestID } from '../generateTestID';
import { FontFamilies } from '../theme/fontFamilies';
import { type TextBlock, textBlocks } from './textBlocks';

/** A style for each element; an entry takes the place of the default one of the same name. */
export type RichTextStylesheet = Partial<
  Record<'p' | 'strong' | 'em' | 'a' | 'ul' | 'ol' | 'li' | 'mark', StyleProp<TextStyle>>
>;

interface RichTextProps extends ViewProps {
  /** An HTML fragment. */
  text?: string | null;
  stylesheet?: RichTextStylesheet;
  /** Properties of every paragraph, such as a limit of lines. */
  textComponentProps?: TextProps;
  /** Sets paragraphs apart by `paragraphBreak`. */
  addLineBreaks?: boolean;
  paragraphBreak?: string;
}

/** Fragments come from outside: an address of any other kind stays plain text. */
const SAFE_ADDRESS = new RegExp(`^(https?|mailto|tel|${buildSettings.APP_SCHEME}):`, 'i');

/** An empty last line has no height without a character in it. */
const INVISIBLE = '\u200B';

/** The items of a list stand close together, and nothing follows the last block. */
function isParagraphEnd(blocks: TextBlock[], index: number): boolean {
  const next = blocks[index + 1];
  return next !== undefined && !(blocks[index]?.marker && next.marker);
}

/** Text that is given no face has the app's own. */
function withFace(style: StyleProp<TextStyle>): StyleProp<TextStyle> {
  const hasFace = StyleSheet.flatten(style)?.fontFamily;
  return hasFace ? style : [style, { fontFamily: FontFamilies.INTER_REGULAR }];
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
    <View {...generateTestID('html-text')} {...props}>
      {blocks.map(({ tags, marker, spans }, index) => (
        // The parts of a text have no identity but their place.
        <Text key={index} {...textComponentProps} style={withFace(stylesOf(tags))}>
          {marker && `${marker} `}
          {spans.map((span, place) => {
            const isLink = span.href !== undefined && SAFE_ADDRESS.test(span.href);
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
          {addLineBreaks && isParagraphEnd(blocks, index) && paragraphBreak + INVISIBLE}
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
