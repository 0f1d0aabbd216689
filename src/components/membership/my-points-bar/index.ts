export { MyPointsBar, type MyPointsBarProps } from './MyPointsBar';
