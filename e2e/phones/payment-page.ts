import type { Phone } from './phone';

/** Completes the payment on the shop server, because a test can't render the server's payment page. */
export async function completePaymentPage(phone: Phone, outcome: 'paid' | 'failed') {
  const { form } = await phone.waitFor(() => {
    const webViews = phone.getScreen().UNSAFE_getAllByType('WebView' as never);
    return webViews.find(({ props }) => props.source.form)!.props.source;
  });
  await phone.callDevEndpoint('POST', `${form.action.split('/dev/')[1]}/${outcome}`);
}
