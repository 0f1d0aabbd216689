export { ReservationsContainer as ReservationsScreen } from './ReservationsContainer';
