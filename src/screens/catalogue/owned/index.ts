export { OwnedContainer as OwnedScreen } from './OwnedContainer';
