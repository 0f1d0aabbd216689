import { startPhone } from './phone';

test('a member likes a recommendation and finds it among the favourites', async () => {
  const phone = await startPhone({ as: 'New Member', link: '/discover' });
  await phone.press('button', 'Get Started');
  await phone.see('Oxford shirt');
  await phone.press('button', 'Like');
  await phone.press('button', 'View product');
  await phone.waitForRoute('ProductDetail');

  phone.openLink('/user/favourites');
  await phone.find('button', /^Remove from favourites/);
  phone.openLink('/user/owned');
  await phone.find('button', 'Start Shopping');
});
