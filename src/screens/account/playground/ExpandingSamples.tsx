/*
 * Shows sections that open and close, and rows with a toggle. The expandable views and the
 * collapse view are given no open state from here; only the cutlery toggle and the typed code are
 * kept in this code. The second toggle row shows the loading look and has no handler.
 */
import { useState } from 'react';
import { Text } from 'react-native';
import {
  Button,
  CODE_MAX_LENGTH,
  CollapseView,
  ExpandableView,
  OtpInput,
  PriceInfoRow,
  SectionHeader,
  ToggleSectionRow,
} from '@/ui';
import { Typography, vp } from '@/ui/theme';
import { Sample } from './Sample';

/**
 * Long enough to need more than the collapsed height of the view around it, so that there is
 * something to expand.
 */
const DESCRIPTION =
  'Thick, creamy yoghurt, strained three times and sweetened with wildflower honey. The walnuts come in the lid, so that they stay crunchy until you stir them in. Keep it refrigerated and enjoy it within three days of opening.';

/**
 * In the collapse view the header receives the current state and both actions, and its one button
 * calls collapse when open and extend when closed.
 */
export function ExpandingSamples() {
  const [hasCutlery, setHasCutlery] = useState(true);
  return (
    <Sample title="Sections">
      <SectionHeader title="Description" />
      <ExpandableView config={{ collapsedHeight: vp(38) }}>
        <Text style={Typography.body3}>{DESCRIPTION}</Text>
      </ExpandableView>
      <ExpandableView
        config={{ direction: 'DOWN' }}
        header={<Text style={Typography.body1}>Order summary</Text>}
      >
        <PriceInfoRow wideContainer title="Subtotal" value="R$ 48,70" />
        <PriceInfoRow wideContainer title="Discounts on products" value="- R$ 6,00" />
      </ExpandableView>
      <CollapseView
        renderHeader={(isExpanded, collapse, extend) => (
          <Button
            label="Enter a code"
            aria-expanded={isExpanded}
            onPress={isExpanded ? collapse : extend}
          />
        )}
      >
        <CodeSample />
      </CollapseView>
      <ToggleSectionRow
        icon="discount"
        title="Send cutlery"
        subtitle="Made of bamboo"
        tagLabel="New"
        toggleEnabled={hasCutlery}
        onToggleChange={setHasCutlery}
      />
      <ToggleSectionRow
        icon="discount"
        title="Use my points"
        subtitle="Applying"
        loading
        hideSeparator
      />
    </Sample>
  );
}

/** Any complete code counts as wrong, to show the error colour. */
function CodeSample() {
  // Local to this component, so typing a code does not render the other sections again.
  const [code, setCode] = useState('');
  // The error is derived on each render: it appears with the last character and goes away as soon
  // as one is deleted.
  const errorMessage = code.length === CODE_MAX_LENGTH ? 'Incorrect code' : '';
  return <OtpInput code={code} onCodeChanged={setCode} errorMessage={errorMessage} />;
}
