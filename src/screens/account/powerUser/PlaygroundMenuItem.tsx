import { PUSettingsMenuItem } from './PUSettingsMenuItem';

export function PlaygroundMenuItem({ onPress }: { onPress: () => void }) {
  return <PUSettingsMenuItem leftLabel="Playground" onPress={onPress} />;
}
