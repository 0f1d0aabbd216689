export { ForceUpgradeController as ForceUpgradeScreen } from './ForceUpgradeController';
