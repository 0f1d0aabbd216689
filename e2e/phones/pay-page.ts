import type { Phone } from './phone';

/** Tells the shop server what the customer does on its pay page, which a test cannot show. */
export async function onPayPage(phone: Phone, outcome: 'paid' | 'failed') {
  const { form } = await phone.until(() => {
    const pages = phone.front().UNSAFE_getAllByType('WebView' as never);
    return pages.find(({ props }) => props.source.form)!.props.source;
  });
  await phone.tool('POST', `${form.action.split('/dev/')[1]}/${outcome}`);
}
