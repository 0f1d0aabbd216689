import { createSignal } from '../signal';
import type { AlertQueue, Answer, Question } from './types';

let queue: { question: Question & { id: number }; resolve: (answer: Answer) => void }[] = [];
let lastId = 0;
const changeSignal = createSignal();

function updateQueue(nextQueue: typeof queue) {
  queue = nextQueue;
  changeSignal.notify();
}

export const alertQueue: AlertQueue = {
  current: () => queue[0]?.question ?? null,
  subscribe: changeSignal.subscribe,
  answer(button, text = '') {
    const firstEntry = queue[0];
    updateQueue(queue.slice(1));
    firstEntry?.resolve({ button, text });
  },
};

/**
 * Shows a question in a dialog and resolves with the answer. In browsers, platform modules also use this to
 * simulate device features.
 */
export const ask = (question: Question): Promise<Answer> =>
  new Promise((resolve) => updateQueue([...queue, { question: { ...question, id: ++lastId }, resolve }]));
