import { createEmitter } from '../../services/emitter';
import './inbox.css';
import { createElement, showSystemDialog } from './systemDialog';
import { getSystemLabels } from './systemLabels';

interface Card {
  text: string;
  viewed: boolean;
}

const STORAGE_KEY = 'phone.contentCards';
const updates = createEmitter<Card[]>();

const read = () => JSON.parse(localStorage.getItem(STORAGE_KEY) ?? '[]') as Card[];

function write(cards: Card[]): void {
  localStorage.setItem(STORAGE_KEY, JSON.stringify(cards));
  updates.emit(cards);
}

function show(): void {
  const labels = getSystemLabels();
  const cards = read();
  const rows = cards.map(({ text, viewed }) =>
    createElement('li', { className: viewed ? 'card' : 'card unread' }, text),
  );
  const empty = createElement('li', { className: 'hint' }, labels.noCards);
  void showSystemDialog({
    layout: 'page',
    title: labels.cards,
    content: createElement('ul', { className: 'inbox' }, ...(rows.length ? rows : [empty])),
    buttons: [{ label: labels.close, result: undefined }],
    dismissal: { result: undefined },
  });
  write(cards.map((card) => ({ ...card, viewed: true })));
}

/** The messaging service's content cards and their screen, newest first. */
export const playedContentCards = {
  read,
  show,
  subscribe: updates.subscribe,
  add: (text: string): void => write([{ text, viewed: false }, ...read()]),
  refresh: (): void => queueMicrotask(() => updates.emit(read())),
};
