import { showSystemDialog } from './systemDialog';
import { getSystemLabels } from './systemLabels';

type PlayedPermission = 'location' | 'notifications';
/** "denied" is a permission that may still be asked for, "blocked" one that was refused. */
type PermissionStatus = 'granted' | 'denied' | 'blocked';

/** The page beside the phone and the journeys write these entries too, as JSON. */
const storageKey = (permission: PlayedPermission) => `phone.permission.${permission}`;

export function checkPlayedPermission(permission: PlayedPermission): PermissionStatus {
  return JSON.parse(localStorage.getItem(storageKey(permission)) ?? '"denied"') as PermissionStatus;
}

async function ask(permission: PlayedPermission, layout: 'alert' | 'sheet', title: string) {
  const labels = getSystemLabels();
  const status = await showSystemDialog({
    layout,
    title,
    buttons: [
      { label: labels.dontAllow, result: 'blocked' },
      { label: labels.allow, result: 'granted' },
    ],
  });
  localStorage.setItem(storageKey(permission), JSON.stringify(status));
  return status;
}

const openPrompts = new Map<PlayedPermission, Promise<PermissionStatus>>();

/** Shows the system's prompt, unless it was answered before. Overlapping requests share a prompt. */
export async function requestPlayedPermission(
  permission: PlayedPermission,
): Promise<PermissionStatus> {
  const status = checkPlayedPermission(permission);
  if (status !== 'denied') return status;
  const prompt =
    openPrompts.get(permission) ??
    ask(permission, 'alert', getSystemLabels()[`${permission}Prompt`]).finally(() =>
      openPrompts.delete(permission),
    );
  openPrompts.set(permission, prompt);
  return prompt;
}

/** `AppState` follows the page's visibility. */
function setAppVisible(isVisible: boolean): void {
  if (isVisible) Reflect.deleteProperty(document, 'visibilityState');
  else Object.defineProperty(document, 'visibilityState', { configurable: true, value: 'hidden' });
  document.dispatchEvent(new Event('visibilitychange'));
}

/** Shows the permission in the system's settings; the app is in the background meanwhile. */
export function openPlayedSettings(permission: PlayedPermission): void {
  setAppVisible(false);
  const title = getSystemLabels()[`${permission}Setting`];
  void ask(permission, 'sheet', title).then(() => setAppVisible(true));
}
