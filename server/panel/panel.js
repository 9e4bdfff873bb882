// @ts-check
import { refreshState } from './controlApi.js';
import { element } from './dom.js';
import './sections/addresses.js';
import './sections/campaignLinks.js';
import './sections/clock.js';
import './sections/conditions.js';
import './sections/faults.js';
import './sections/hubSettings.js';
import './sections/location.js';
import './sections/messages.js';
import './sections/orders.js';
import './sections/reports.js';
import './sections/shoppingLists.js';
import './sections/signIn.js';
import './sections/store.js';
import './sections/testCards.js';
import './sections/toggles.js';
import './sections/toolbar.js';
import './sections/vouchers.js';

const POLL_INTERVAL_MS = 1000;

async function poll() {
  try {
    // A hidden tab makes no request but keeps its timer, so polling resumes once the tab is shown.
    if (!document.hidden) await refreshState();
    element('unreachable').hidden = true;
  } catch {
    element('unreachable').hidden = false;
  }
  // Scheduled once the request has settled, so polls do not overlap, and after a failure too.
  setTimeout(() => void poll(), POLL_INTERVAL_MS);
}

// The imported sections have run by now, so their listeners get the first state.
await poll();
