// @ts-check
import { send } from '../controlApi.js';
import { choose, on } from '../dom.js';
import { choosePhone, forgetEverything, restart } from '../phone.js';

on('restart', 'click', () => restart());
on('start-over', 'click', async () => {
  await send('reset', {});
  forgetEverything();
});

on('os', 'change', ({ value }) => {
  history.replaceState(null, '', value === 'ios' ? '?os=ios' : '/');
  choosePhone(value);
});

const initialOs = new URLSearchParams(location.search).get('os') === 'ios' ? 'ios' : 'android';
choose('os', initialOs);
choosePhone(initialOs);
