export { ForceUpgradeButton } from './ForceUpgradeButton';
