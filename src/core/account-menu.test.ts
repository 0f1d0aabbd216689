import { defaultAccountMenu } from './account-menu';
import { isRouteName } from './routes';

// Check this here instead of with the type `RouteName`. Importing that type in the menu would connect 38 modules
// of `core` in a circle.
test('opens an existing route from each menu item', () => {
  const routeNames = defaultAccountMenu.items.flatMap(({ routeName }) => routeName ?? []);
  expect(routeNames.filter((name) => !isRouteName(name))).toEqual([]);
});
