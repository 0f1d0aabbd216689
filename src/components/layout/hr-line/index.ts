export { HrLine, type HrLineProps } from './HrLine';
