import type { AlertQueue, Answer, Question } from './types';

let waiting: { question: Question; resolve: (answer: Answer) => void }[] = [];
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

/** Puts a question to the person; for the stand-ins of this layer. */
export const ask = (question: Question): Promise<Answer> =>
  new Promise((resolve) => change([...waiting, { question, resolve }]));
