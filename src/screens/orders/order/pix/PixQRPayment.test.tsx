import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { renderWithApp } from '@/testing/renderWithApp';
import { PixQRPayment } from './PixQRPayment';

test('an amount that comes late has its room already', async () => {
  await renderWithApp(
    <PixQRPayment qrCode="code" totalAmount="" leftMinutesToPay={10} onBackPress={() => {}} />,
  );
  const { nextElementSibling: amount } = screen.getByRole('img', { name: 'PIX QR code' });
  const { minHeight = '', lineHeight = '' } = amount ? getComputedStyle(amount) : {};
  expect(parseFloat(minHeight)).toBeGreaterThanOrEqual(parseFloat(lineHeight));
});
