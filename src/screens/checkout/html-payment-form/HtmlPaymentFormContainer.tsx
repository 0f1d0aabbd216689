import { useRouteParams } from '@/core/navigator';
import { HtmlPaymentFormController, type HtmlPaymentFormProps } from './HtmlPaymentFormController';

export function HtmlPaymentFormContainer(given: HtmlPaymentFormProps) {
  return <HtmlPaymentFormController {...useRouteParams<'HtmlPaymentForm'>()} {...given} />;
}
