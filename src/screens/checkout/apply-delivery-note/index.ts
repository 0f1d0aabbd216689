export { ApplyDeliveryNoteController as ApplyDeliveryNoteScreen } from './ApplyDeliveryNoteController';
