import { useState } from 'react';
import { Text } from 'react-native';
import { RichText } from '@/ui';
import { Typography } from '@/ui/theme';
import { Sample } from './Sample';

const TEXT = `
  <p>Free delivery <strong>until Sunday</strong>, and <em>no</em> minimum. Every order has:</p>
  <ul><li>a rider who calls you</li><li>a <a href="https://example.com">receipt</a></li></ul>`;

const HEADLINE = 'Groceries at your door in about ten minutes';

export function TextSamples() {
  const [lineCount, setLineCount] = useState(0);
  return (
    <Sample title="Text">
      <RichText text={TEXT} stylesheet={{ p: Typography.body3, li: Typography.body3 }} />
      <Text
        testID="playground-shrunk-text"
        numberOfLines={1}
        adjustsFontSizeToFit
        style={Typography.hero2}
      >
        {HEADLINE}
      </Text>
      <Text
        onTextLayout={({ nativeEvent }) => setLineCount(nativeEvent.lines.length)}
        style={Typography.hero2}
      >
        {HEADLINE}
      </Text>
      <Text style={Typography.label2}>{`At full size it takes ${lineCount} lines.`}</Text>
    </Sample>
  );
}
