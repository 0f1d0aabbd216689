export { Clock, type ClockProps } from './Clock';
export { CountdownClock, type CountdownClockProps } from './CountdownClock';
