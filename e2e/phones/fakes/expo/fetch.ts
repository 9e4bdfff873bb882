import type { Device } from '../../runtime/Device.ts';
import { ExpoSharedObject } from '../../runtime/ExpoEventEmitter.ts';

interface NativeRequestInit {
  method: string;
  headers: [string, string][];
}

class NativeResponse extends ExpoSharedObject {
  receivedText = '';

  async text() {
    return this.receivedText;
  }

  async startStreaming() {
    return new TextEncoder().encode(this.receivedText);
  }

  cancelStreaming() {}
}

/** `fetch` on the phones is Expo's. It reaches the journey's server and nothing else. */
export default function fakeFetch(device: Device): void {
  const recordRequest = device.recorded('fetch');
  let hasConnection = false;

  class NativeRequest extends ExpoSharedObject {
    private readonly response: NativeResponse;
    private readonly abort = new AbortController();

    constructor(response: NativeResponse) {
      super();
      this.response = response;
    }

    start(url: string, init: NativeRequestInit, body: Uint8Array | null) {
      return device.deliver(this.request(url, init, body));
    }

    cancel() {
      this.abort.abort();
    }

    private async request(
      url: string,
      { method, headers }: NativeRequestInit,
      body: Uint8Array | null,
    ) {
      if (new URL(url).origin !== device.options.server.url) {
        throw new Error(`Network request failed: ${url}`);
      }
      recordRequest(url, Object.fromEntries(headers));
      const { signal } = this.abort;
      const send = async () =>
        await fetch(url, { method, headers, body: body && Uint8Array.from(body), signal });
      // Only when a connection breaks that has worked before.
      const isRepeated = device.options.repeatsRequests && hasConnection;
      const response = await send().catch((error: unknown) => {
        if (!isRepeated || signal.aborted) throw error;
        return send();
      });
      hasConnection = true;
      const { status, statusText, redirected } = response;
      const received = { url, status, statusText, redirected, _rawHeaders: [...response.headers] };
      // Expo's subclass reads these through accessors of its own, which an assignment would hit.
      Object.defineProperties(this.response, Object.getOwnPropertyDescriptors(received));
      this.response.receivedText = await response.text();
    }
  }

  device.addExpoModule('ExpoFetchModule', { NativeRequest, NativeResponse });
}
