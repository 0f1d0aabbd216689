import type { AlertQueue, Answer, Question } from './types';

let waiting: { question: Question & { id: number }; resolve: (answer: Answer) => void }[] = [];
let count = 0;
const listeners = new Set<() => void>();

function change(next: typeof waiting) {
  waiting = next;
  for (const listener of [...listeners]) listener();
}

export const alertQueue: AlertQueue = {
  current: () => waiting[0]?.question ?? null,
  subscribe(listener) {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
  answer(button, text = '') {
    const answered = waiting[0];
    change(waiting.slice(1));
    answered?.resolve({ button, text });
  },
};

/** Asks in a dialog; for this layer's browser simulations. */
export const ask = (question: Question): Promise<Answer> =>
  new Promise((resolve) => change([...waiting, { question: { ...question, id: ++count }, resolve }]));
