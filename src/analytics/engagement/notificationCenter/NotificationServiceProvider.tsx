import { type PropsWithChildren, createContext, use, useState } from 'react';
import { BrazeNotificationService, type NotificationService } from './NotificationService';

export const NotificationServiceContext = createContext<NotificationService | null>(null);

export function NotificationServiceProvider({ children }: PropsWithChildren) {
  const [service] = useState(() => new BrazeNotificationService());
  return <NotificationServiceContext value={service}>{children}</NotificationServiceContext>;
}

export function useNotificationService(): NotificationService {
  const service = use(NotificationServiceContext);
  if (!service) throw new Error('Missing NotificationServiceProvider');
  return service;
}
