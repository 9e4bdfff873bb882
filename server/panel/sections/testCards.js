// @ts-check
import { makeCopyButton } from '../clipboard.js';
import { onState } from '../controlApi.js';
import { fillList } from '../dom.js';

/** @param {import('../controlApi.js').ControlState['testCards'][0]} entry */
const renderEntry = ({ label, text }, button = document.createElement('button')) =>
  makeCopyButton(button, text, label);

// `renderEntry` creates a button only when it is called without one, so it can also fill a button
// that exists already.
onState(({ workingCard, testCards }) => {
  fillList('working-card', workingCard, ({ text }) => text, renderEntry);
  fillList('test-cards', testCards, ({ text }) => text, renderEntry);
});
