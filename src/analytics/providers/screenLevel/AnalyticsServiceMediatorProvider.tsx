import { type PropsWithChildren, createContext, use, useState } from 'react';
import { firebaseAnalytics } from '@/platform/services/firebaseAnalytics';
import { mixpanel } from '@/platform/services/mixpanel';
import {
  AnalyticsServiceMediator,
  FirebaseAnalyticsService,
  MixpanelAnalyticsService,
} from './AnalyticsServiceMediator';

const AnalyticsServiceMediatorContext = createContext<AnalyticsServiceMediator | null>(null);

// The client is that of `MixPanelService`: a second one would double the automatic events.
const createMediator = () =>
  new AnalyticsServiceMediator([
    new FirebaseAnalyticsService(firebaseAnalytics),
    new MixpanelAnalyticsService(mixpanel),
  ]);

export function AnalyticsServiceMediatorProvider({ children }: PropsWithChildren) {
  const [mediator] = useState(createMediator);
  return (
    <AnalyticsServiceMediatorContext value={mediator}>{children}</AnalyticsServiceMediatorContext>
  );
}

export function useAnalyticsServiceMediator(): AnalyticsServiceMediator {
  const mediator = use(AnalyticsServiceMediatorContext);
  if (!mediator) throw new Error('Missing AnalyticsServiceMediatorProvider');
  return mediator;
}
