export { HtmlPaymentFormContainer as HtmlPaymentFormScreen } from './HtmlPaymentFormContainer';
