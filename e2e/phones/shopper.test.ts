import { setTimerSpeed } from './harness/process';
import { os, startPhone } from './phone';
import { compare } from './shopper/compare';
import type { Ledger } from './shopper/ledger';
import { orderingSteps } from './shopper/ordering';
import { shoppingSteps } from './shopper/shopping';
import { handsOf, offersOf } from './shopper/steps';

/** A first seed and their number, to walk by hand; or the steps of a failed walk, to repeat it. */
const { SHOPPER_SEED, SHOPPER_SEEDS = 1, SHOPPER_STEPS } = process.env;
const LENGTH = 25;

/** Numbers between 0 and 1, the same for the same seed. */
function randomOf(seed: number) {
  const modulus = 2 ** 31 - 1;
  let state = (seed * 1_000_003) % modulus;
  return () => {
    state = (state * 48_271) % modulus;
    return state / modulus;
  };
}

/** Lets a customer loose on the application, and compares it with her ledger after each step. */
async function walk(
  chooseStep: (offers: ReturnType<typeof offersOf>) => string | undefined,
  isMember: boolean,
) {
  const taken = [isMember ? 'member' : 'guest'];
  const phone = await startPhone({
    as: isMember ? 'Every Member' : undefined,
    link: '/shop',
    prepare: ({ callDevEndpoint }) => callDevEndpoint('PUT', 'records/skus/GIFTBOX-34', { stock_level: 1 }),
  });
  const { records } = await phone.callDevEndpoint('GET', 'records/orders');
  const ledger: Ledger = {
    carts: {},
    orders: records.map((order: Record<string, string>) => order.reference_number),
  };
  const hands = handsOf(phone, ledger);
  const steps = { ...shoppingSteps(hands), ...orderingSteps(hands) };

  try {
    await phone.waitUntilIdle();
    for (;;) {
      const step = chooseStep(offersOf(phone, steps));
      if (!step) return;
      taken.push(step);
      const [name = '', ...argument] = step.split(' ');
      await steps[name]!.take(argument.join(' '));
      await phone.waitUntilIdle();
      const [alert] = phone.native.alerts;
      if (phone.getRouteName() !== 'ModalDialog') {
        // Any other alert says that the change was refused.
        if (!alert || /could not be moved/.test(String(alert.message))) ledger.change?.();
        ledger.change = undefined;
      }
      await compare(phone, ledger);
    }
  } catch (failure) {
    (failure as Error).message += `\n\nTo repeat it: SHOPPER_STEPS="${taken.join('; ')}"`;
    throw failure;
  }
}

function walkAtRandom(seed: number) {
  const random = randomOf(seed);
  let left = LENGTH;
  return walk((offers) => {
    let point = random() * offers.reduce((sum, { weight }) => sum + weight, 0);
    const chosen = offers.find(({ weight }) => {
      point -= weight;
      return point <= 0;
    });
    left -= 1;
    return left < 0 ? undefined : chosen?.step;
  }, random() < 0.6);
}

function repeat(text: string) {
  const [customer, ...steps] = text.split('; ');
  return walk(() => steps.shift(), customer === 'member');
}

/** Walks that have found a fault. */
const WALKS = [
  'member; method lantern; add noodles; cart; checkout; address temple; add cake; cart; checkout; terms; order; confirm; pay Cash',
  'member; method central; add lamp; cart; checkout; store kowloon; restart; add box; cart; checkout',
  'member; add lamp; cart; checkout; shop; address lantern; back; quantity lamp 2; checkout; courier Standard delivery; terms; order; confirm; pay Cash',
];

// The application asks every five seconds whether a payment has an outcome.
beforeAll(() => setTimerSpeed(10));
if (SHOPPER_SEED || SHOPPER_STEPS) jest.retryTimes(0);

const fixed = SHOPPER_STEPS?.split(' | ') ?? (SHOPPER_SEED ? [] : WALKS);
for (const steps of fixed) test(steps, () => repeat(steps));
if (!SHOPPER_STEPS) {
  const seeds = SHOPPER_SEED
    ? Array.from({ length: Number(SHOPPER_SEEDS) }, (_, index) => Number(SHOPPER_SEED) + index)
    : [1, 2, 3, 4];
  // Each system takes half of them.
  const own = seeds.filter((seed) => seed % 2 === (os === 'ios' ? 1 : 0));
  test.each(own)('a random customer finds cart, screen and orders as she left them, seed %i', walkAtRandom);
}
