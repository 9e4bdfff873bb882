import type { SavedAddressFieldsFragment } from '@/api/operations.generated';
import {
  addUserAddress,
  deleteUserAddress,
  editUserAddress,
  fetchUserAddresses,
} from '@/api/services/user';
import { withTimeout } from '@/lib/withTimeout';
import { getState } from '@/state/access';
import { selectDeliveryAddress } from '@/state/hub/hubSelectors';
import type { DeliveryAddress } from '@/state/hub/hubTypes';
import { LOG } from '@/state/log/logger';
import { AddressMutationResultStatus } from '@/state/schemaEnums.generated';
import { createCustomerThunk } from '@/state/user/createCustomerThunk';
import { selectUserId } from '@/state/user/userSelectors';
import { normalizeSavedAddress, parseAddressToSave } from './addressConversions';
import { findActiveAddress, findCopy } from './chooseAddress';

/** While the customer waits for a new address to be saved. */
const LOOKUP_LIMIT_MS = 3000;

/**
 * The saves without an outcome, by the address that they change. Each promise resolves with the save's
 * end, however it ends.
 */
const savesUnderWay = new Map<unknown, Promise<void>>();
let saveCount = 0;

/**
 * Sends a save after the earlier ones of the same address, so that the last one counts. One that was
 * overtaken is not sent, or not once more, and rejects.
 */
async function saveInTurn<Result>(
  key: unknown,
  send: (isOutdated: () => boolean) => Promise<Result>,
): Promise<Result> {
  const earlier = savesUnderWay.get(key);
  let end = () => {};
  const own = new Promise<void>((resolve) => (end = resolve));
  savesUnderWay.set(key, own);
  saveCount += 1;
  const isOutdated = () => savesUnderWay.get(key) !== own;
  const requireLatest = () => {
    if (isOutdated()) throw new Error('A later save of the address counts');
  };
  try {
    await earlier;
    requireLatest();
    const result = await send(isOutdated);
    requireLatest();
    return result;
  } finally {
    if (!isOutdated()) savesUnderWay.delete(key);
    end();
  }
}

export const isSavingAddress = (id?: string): boolean => savesUnderWay.has(id);

async function requestSavedAddresses() {
  let savesBefore: number;
  let response: Awaited<ReturnType<typeof fetchUserAddresses>>;
  do {
    await Promise.all(savesUnderWay.values());
    savesBefore = saveCount;
    response = await fetchUserAddresses();
  } while (saveCount !== savesBefore);
  const addresses = response?.addresses?.map(normalizeSavedAddress) ?? [];
  const limit = response?.allowedMaxAddressCount;
  return { addresses, isFull: Boolean(limit && addresses.length >= limit) };
}

type SavedAddresses = ReturnType<typeof requestSavedAddresses>;

/** The last request, unless it has failed. */
let latest:
  | { response: SavedAddresses; customerId?: string; saveCount: number; sentAt: number }
  | undefined;

/** The account's addresses, with every save that was sent before or meanwhile. */
export function fetchSavedAddresses(): SavedAddresses {
  const response = requestSavedAddresses();
  const own = { response, customerId: selectUserId(getState()), saveCount, sentAt: Date.now() };
  latest = own;
  response.catch(() => {
    if (latest === own) latest = undefined;
  });
  return response;
}

/** Long enough for a look at the cart. What other phones have changed meanwhile counts after it. */
const MAX_AGE_MS = 5 * 60_000;

/** As `fetchSavedAddresses`, without a new request if the last one still tells what the account has. */
export function recallSavedAddresses(): SavedAddresses {
  const isCurrent =
    latest?.customerId === selectUserId(getState()) &&
    latest?.saveCount === saveCount &&
    Date.now() - latest.sentAt < MAX_AGE_MS;
  return latest && isCurrent ? latest.response : fetchSavedAddresses();
}

/** Edits the account's copy of the address, or adds one if the address has no `id`. */
export function saveInAccount({
  id,
  ...address
}: DeliveryAddress): Promise<SavedAddressFieldsFragment | null | undefined> {
  const input = parseAddressToSave(address);
  if (!id) return saveInTurn(Symbol('new'), () => addUserAddress({ address: input }));
  const edit = { ...input, id, isActive: true };
  return saveInTurn(id, (isOutdated) => editUserAddress({ address: edit }, isOutdated));
}

/**
 * What a form has tried to add: the server may have it even if the request failed. Undefined stands for
 * an attempt without knowing the account, which may have had the same address before.
 */
export type AddAttempts = (DeliveryAddress | undefined)[];

/**
 * Saves what was entered as a new address, over the copy that the account has of the same flat. If the
 * account cannot be read in time, the address is added all the same: a duplicate costs the customer
 * less than the wait. After an earlier attempt this rejects instead, or each press could add one.
 */
export async function saveEntered(entered: DeliveryAddress, attempts: AddAttempts) {
  const lookup = fetchSavedAddresses();
  const account = await (attempts.length > 0
    ? lookup
    : withTimeout(lookup, LOOKUP_LIMIT_MS).catch(() => undefined));
  const saved = account?.addresses ?? [];
  const added = attempts.map((sent) => sent && findCopy(sent, saved)).find(Boolean);
  if (added) return saveInAccount({ ...entered, id: added.id });

  const copy = findCopy(entered, saved);
  if (!copy) attempts.push(account && entered);
  // The form does not show the instructions that the account has.
  const deliveryInstructions = entered.deliveryInstructions?.trim() || copy?.deliveryInstructions;
  return saveInAccount({ ...entered, deliveryInstructions, id: copy?.id });
}

/** Rejects unless the address is gone from the account. */
export async function deleteFromAccount(addressId: string): Promise<void> {
  const status = await deleteUserAddress(addressId).catch((error: unknown) =>
    LOG.error('deleteUserAddressMutation failed', error),
  );
  if (status === AddressMutationResultStatus.Success) return;
  // After a lost response the retry is refused, because the first request has deleted it.
  const response = await fetchUserAddresses();
  const isGone = response?.addresses?.every(({ id }) => id !== addressId) ?? false;
  if (!isGone) throw new Error('The address is still in the account');
}

/** Makes the phone's address the active one in the account as well. */
export const activateHeldAddress = createCustomerThunk(
  'session/activateHeldAddress',
  async (_: void, { getState }) => {
    let { id } = selectDeliveryAddress(getState());
    let activeId: string | undefined;
    // Again when another address was chosen meanwhile: this request may have arrived after its own.
    while (id && id !== activeId) {
      await editUserAddress({ address: { id, isActive: true } });
      activeId = id;
      id = selectDeliveryAddress(getState()).id;
    }
  },
);

/** The signed-in customer's active saved address; undefined without one or on failure. */
export async function validateDeliveryAddress(): Promise<DeliveryAddress | undefined> {
  try {
    const { addresses } = await fetchSavedAddresses();
    LOG.debug('User Addresses', addresses);
    return findActiveAddress(addresses);
  } catch (error) {
    LOG.error(` -- [App Session Init] user init failure: ${(error as Error).message}`);
    return undefined;
  }
}
