import type { PaymentStatusQuery } from '@/api/operations.generated';

export type PaymentRecord = NonNullable<PaymentStatusQuery['paymentStatus']>;
export type PixQrCode = NonNullable<PaymentRecord['qrCode']>;
export type AdyenSession = NonNullable<PaymentRecord['adyenSession']>;
