import { updateUserAction } from '@/core/actions';
import { SystemSettingService } from '@/core/settings';
import { stateStore } from '@/core/store';
import { setupHeadlessNavigation } from '@/navigation/headless-navigation';
import { openLink } from '@/navigation/links';
import { getTree, go } from '@/navigation/navigate';
import { firstOf, getRoutes } from '@/navigation/route-table';
import { getRouteChain, type Step } from '@/navigation/tree';
import { getUrls } from '@/navigation/urls';
import { convertPipeToNestedParams } from '@/services/linking/deep-links';
import { getPathParameters, type NavigatorName } from '.';

const navigation = setupHeadlessNavigation();

/**
 * Yields the steps to every screen in a navigator, with a sample value for each path parameter. `hasOwnUrl`
 * is false for screens that share the URL of the screen below.
 */
function* getStepsToAllScreens(
  navigator: NavigatorName,
  parentSteps: Step[],
  hasParentUrl = true,
): Generator<{ steps: Step[]; hasOwnUrl: boolean }> {
  for (const [name, { holds, path }] of Object.entries(getRoutes(navigator))) {
    const params = convertPipeToNestedParams(
      Object.fromEntries(getPathParameters(path).map((key) => [key, '5'])),
    );
    const steps = [...parentSteps, { name, params }];
    const hasOwnUrl = hasParentUrl && (path !== undefined || name === firstOf(navigator));
    if (holds) yield* getStepsToAllScreens(holds, steps, hasOwnUrl);
    else yield { steps, hasOwnUrl };
  }
}

it('reopens every screen from its generated URL', () => {
  SystemSettingService.register({ systemSettings: [] });
  stateStore.dispatch(updateUserAction({ user: { id: 1 } }));
  const appSteps = [{ name: 'MainApp' }, { name: 'App' }];
  for (const { steps, hasOwnUrl } of getStepsToAllScreens('AppStack', appSteps)) {
    navigation.reset();
    go(steps);
    const url = getUrls(getTree()!).at(-1)!;
    // Skip the tabs without their own screen. The scan tab has no URL, and the others open a modal.
    if (['/', '/discover', '/memberQrcode'].includes(url)) continue;
    navigation.reset();
    expect([url, openLink(url)]).toEqual([url, true]);
    // The URL may be longer than before, because top tabs add the path of the selected tab.
    expect(getUrls(getTree()!).at(-1)).toContain(url);
    // Fails if another route has the same URL.
    const openedRoute = getRouteChain(getTree()!).at(-1)!.route.name;
    if (hasOwnUrl) expect([url, openedRoute]).toEqual([url, steps.at(-1)!.name]);
  }
});
