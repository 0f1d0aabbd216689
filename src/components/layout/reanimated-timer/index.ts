export { runReanimatedTimer, type TimerOptions } from './run-reanimated-timer';
