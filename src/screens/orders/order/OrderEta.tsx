import { FormattedMessage } from 'react-intl';
import { EtaPill } from './EtaPill';

export function OrderEta({ eta }: { eta: string }) {
  return (
    <EtaPill icon="eta-biker">
      <FormattedMessage defaultMessage="Estimated delivery time: {eta}" values={{ eta }} />
    </EtaPill>
  );
}
