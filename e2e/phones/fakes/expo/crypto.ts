import { randomUUID } from 'node:crypto';
import type { Device } from '../../runtime/Device.ts';

export default function fakeCrypto(device: Device): void {
  device.addExpoModule('ExpoCrypto', { randomUUID });
  device.addExpoModule('ExpoCryptoAES', { EncryptionKey: class {}, SealedData: class {} });
}
