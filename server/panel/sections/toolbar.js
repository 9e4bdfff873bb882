// @ts-check
import { send } from '../controlApi.js';
import { choose, on } from '../dom.js';
import { choosePhone, forgetEverything, restart, startInLanguage, storedLocale } from '../phone.js';

const showLanguage = () => choose('language', storedLocale());

on('restart', 'click', () => restart());
on('start-over', 'click', async () => {
  // If the reset rejects, the lines below do not run and the local data stays.
  await send('reset', {});
  forgetEverything();
  // A window gets no storage event for its own changes, so the choice is refreshed here.
  showLanguage();
});

on('language', 'change', ({ value }) => startInLanguage(value));
// Fires when the app in the frame stores another language.
window.addEventListener('storage', showLanguage);
showLanguage();

on('os', 'change', ({ value }) => {
  // Changes the address without loading the page, so that a later reload finds the same phone;
  // android is the default and needs no parameter.
  history.replaceState(null, '', value === 'ios' ? '?os=ios' : '/');
  choosePhone(value);
});

const initialOs = new URLSearchParams(location.search).get('os') === 'ios' ? 'ios' : 'android';
choose('os', initialOs);
choosePhone(initialOs);
