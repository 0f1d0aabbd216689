const { basename } = require('node:path');
const TestSequencer = require('@jest/test-sequencer').default;

const SLOWEST_TESTS = [
  'payment',
  'shopper',
  'signed-out',
  'expired-session',
  'wallet-payment',
  'dine-in',
  'checkout',
];

/**
 * Starts the slowest tests first, so that the other processor cores don't idle while the last test runs. Jest
 * can't sort them by duration, because it stores the duration of a file for only one of the two platforms.
 */
module.exports = class extends TestSequencer {
  sort(tests) {
    const getRank = ({ path }) => {
      const index = SLOWEST_TESTS.indexOf(basename(path, '.test.ts'));
      return index < 0 ? SLOWEST_TESTS.length : index;
    };
    return [...tests].sort((test, other) => getRank(test) - getRank(other));
  }
};
