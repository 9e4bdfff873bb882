import { RichText } from '@/ui';
import { Typography } from '@/ui/theme';
import { Sample } from './Sample';

const TEXT = `
  <p>Free delivery <strong>until Sunday</strong>, and <em>no</em> minimum. Every order has:</p>
  <ul><li>a rider who calls you</li><li>a <a href="https://example.com">receipt</a></li></ul>`;

export function TextSamples() {
  return (
    <Sample title="Rich text">
      <RichText text={TEXT} stylesheet={{ p: Typography.body3, li: Typography.body3 }} />
    </Sample>
  );
}
