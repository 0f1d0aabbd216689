import type { Phone } from './phone';

/** Tells the shop server what the customer does on its pay page, which a test cannot show. */
export async function completePayPage(phone: Phone, outcome: 'paid' | 'failed') {
  const { form } = await phone.waitFor(() => {
    const pages = phone.getScreen().UNSAFE_getAllByType('WebView' as never);
    return pages.find(({ props }) => props.source.form)!.props.source;
  });
  await phone.callDevEndpoint('POST', `${form.action.split('/dev/')[1]}/${outcome}`);
}
