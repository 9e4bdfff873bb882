import { act } from '@testing-library/react';
import { vi } from 'vitest';

/** Advances the fake timers, and lets the app render what has changed. */
export const wait = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));
