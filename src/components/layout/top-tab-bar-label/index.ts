export { TopTabBarLabel, type TopTabBarLabelProps } from './TopTabBarLabel';
