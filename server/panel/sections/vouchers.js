// @ts-check
import { makeCopyButton } from '../clipboard.js';
import { onState } from '../controlApi.js';
import { fillList } from '../dom.js';

/** @param {string} code */
const renderVoucher = (code, button = document.createElement('button')) =>
  makeCopyButton(button, code);

// A voucher is a plain string, so the code itself is what the third argument returns, and the
// button gets no label.
onState(({ vouchers }) => fillList('vouchers', vouchers, (code) => code, renderVoucher));
