import { useRouteParams } from '@/core/navigator';
import { HtmlPaymentFormController, type HtmlPaymentFormProps } from './HtmlPaymentFormController';

export function HtmlPaymentFormContainer(props: HtmlPaymentFormProps) {
  return <HtmlPaymentFormController {...useRouteParams<'HtmlPaymentForm'>()} {...props} />;
}
