import { setIntervalSpeed } from './harness/app-process';
import { os, startPhone } from './phone';
import { compareWithModel } from './shopper/compare';
import { createOrderingSteps } from './shopper/ordering-steps';
import type { ShopperModel } from './shopper/shopper-model';
import { createShoppingSteps } from './shopper/shopping-steps';
import { createStepHelpers, getAvailableSteps } from './shopper/steps';

/**
 * Options for manual runs. Set `SHOPPER_SEED` and `SHOPPER_SEEDS` to test a range of seeds, or
 * `SHOPPER_STEPS` to repeat the steps of a failed run.
 */
const { SHOPPER_SEED, SHOPPER_SEEDS = 1, SHOPPER_STEPS } = process.env;
const STEP_COUNT = 25;

/** Creates a generator of random numbers between 0 and 1. The same seed always produces the same numbers. */
function createRandomGenerator(seed: number) {
  const modulus = 2 ** 31 - 1;
  let state = (seed * 1_000_003) % modulus;
  return () => {
    state = (state * 48_271) % modulus;
    return state / modulus;
  };
}

/**
 * Runs steps in the app as a member or a guest. After each step, compares the app with the expected state.
 */
async function runSteps(
  chooseStep: (availableSteps: ReturnType<typeof getAvailableSteps>) => string | undefined,
  isMember: boolean,
) {
  const stepLog = [isMember ? 'member' : 'guest'];
  const phone = await startPhone({
    customer: isMember ? 'Every Member' : undefined,
    link: '/shop',
    prepare: ({ callDevEndpoint }) => callDevEndpoint('PUT', 'records/skus/GIFTBOX-34', { stock_level: 1 }),
  });
  const { records } = await phone.callDevEndpoint('GET', 'records/orders');
  const model: ShopperModel = {
    carts: {},
    checkedOrderNumbers: records.map((order: Record<string, string>) => order.reference_number),
  };
  const helpers = createStepHelpers(phone, model);
  const steps = { ...createShoppingSteps(helpers), ...createOrderingSteps(helpers) };

  try {
    await phone.waitUntilIdle();
    for (;;) {
      const step = chooseStep(getAvailableSteps(phone, steps));
      if (!step) return;
      stepLog.push(step);
      const [name = '', ...argument] = step.split(' ');
      await steps[name]!.run(argument.join(' '));
      await phone.waitUntilIdle();
      const [alert] = phone.native.alerts;
      if (phone.getRouteName() !== 'ModalDialog') {
        // Update the model unless the app has rejected the change. Every alert means a rejection, except the
        // alert about items that could not be moved to the new cart.
        if (!alert || /could not be moved/.test(String(alert.message))) model.applyChange?.();
        model.applyChange = undefined;
      }
      await compareWithModel(phone, model);
    }
  } catch (failure) {
    (failure as Error).message += `\n\nTo repeat this run: SHOPPER_STEPS="${stepLog.join('; ')}"`;
    throw failure;
  }
}

function runRandomSteps(seed: number) {
  const random = createRandomGenerator(seed);
  let remainingSteps = STEP_COUNT;
  return runSteps((availableSteps) => {
    let remainingWeight = random() * availableSteps.reduce((sum, { weight }) => sum + weight, 0);
    const selectedStep = availableSteps.find(({ weight }) => {
      remainingWeight -= weight;
      return remainingWeight <= 0;
    });
    remainingSteps -= 1;
    return remainingSteps < 0 ? undefined : selectedStep?.step;
  }, random() < 0.6);
}

function repeatSteps(stepList: string) {
  const [customer, ...steps] = stepList.split('; ');
  return runSteps(() => steps.shift(), customer === 'member');
}

/** Sequences of steps that revealed bugs in the past. */
const REGRESSION_STEP_LISTS = [
  'member; method lantern; add noodles; cart; checkout; address temple; add cake; cart; checkout; terms; order; confirm; pay Cash',
  'member; method central; add lamp; cart; checkout; store kowloon; restart; add box; cart; checkout',
  'member; add lamp; cart; checkout; shop; address lantern; back; quantity lamp 2; checkout; courier Standard delivery; terms; order; confirm; pay Cash',
];

// Speed up payment polling, which the app otherwise does every five seconds.
beforeAll(() => setIntervalSpeed(10));
if (SHOPPER_SEED || SHOPPER_STEPS) jest.retryTimes(0);

const stepLists = SHOPPER_STEPS?.split(' | ') ?? (SHOPPER_SEED ? [] : REGRESSION_STEP_LISTS);
for (const steps of stepLists) test(steps, () => repeatSteps(steps));
if (!SHOPPER_STEPS) {
  const seeds = SHOPPER_SEED
    ? Array.from({ length: Number(SHOPPER_SEEDS) }, (_, index) => Number(SHOPPER_SEED) + index)
    : [1, 2, 3, 4];
  // Run half of the seeds on each platform.
  const platformSeeds = seeds.filter((seed) => seed % 2 === (os === 'ios' ? 1 : 0));
  test.each(platformSeeds)(
    'shows the expected cart, screen and orders after random steps with seed %i',
    runRandomSteps,
  );
}
