import type { ScreenContent } from '../harness/screen-content';
import type { Phone } from '../phone';
import type { ShopperModel } from './shopper-model';

export interface Screen extends ScreenContent {
  route: string;
}

export interface Step {
  /** How likely the step is, relative to the other available steps. */
  weight: number;
  /**
   * Returns the arguments with which the step is possible on this screen. For a step without arguments,
   * returns `['']` if the step is possible.
   */
  getArguments: (screen: Screen) => string[];
  run: (argument: string) => Promise<unknown>;
}

export type Steps = Record<string, Step>;
type TextMatch = string | RegExp;

/** Returns the result of `getArguments` for a step that takes no argument. */
export const allowStepIf = (isAvailable: boolean) => (isAvailable ? [''] : []);

const findEnabledControl = ({ controls }: ScreenContent, name: TextMatch) =>
  controls.find(
    (control) =>
      control.isEnabled && (typeof name === 'string' ? control.name === name : name.test(control.name)),
  );

export const hasEnabledControl = (screen: Screen, route: string, name: TextMatch) =>
  screen.route === route && findEnabledControl(screen, name) !== undefined;

export const hasCartTab = ({ controls }: ScreenContent) =>
  controls.some(({ role, name }) => role === 'tab' && name.startsWith('Cart'));

/** Creates the helpers that all steps share. */
export function createStepHelpers(phone: Phone, model: ShopperModel) {
  async function press(name: TextMatch) {
    await phone.waitUntilIdle();
    await phone.waitFor(() => {
      // Stop if an alert has interrupted the step. The next step closes the alert.
      if (phone.native.alerts.length) return;
      const control = findEnabledControl(phone.readScreen(), name);
      if (!control) throw new Error(`There is no enabled ${name}.`);
      phone.fireEvent(control.element, 'press');
    });
  }
  return {
    phone,
    model,
    press,
    /** Creates a step that only presses one control. */
    createPressStep: (route: string, name: TextMatch, weight: number): Step => ({
      weight,
      getArguments: (screen) => allowStepIf(hasEnabledControl(screen, route, name)),
      run: () => press(name),
    }),
    isMember: () => phone.getState().userProfile.user.isLoggedIn,
  };
}

export type StepHelpers = ReturnType<typeof createStepHelpers>;

/**
 * Returns the steps that are possible now. If a step has several possible arguments, they share its weight.
 */
export function getAvailableSteps(phone: Phone, steps: Steps) {
  const screen = { ...phone.readScreen(), route: phone.getRouteName() ?? '' };
  const hasAlert = phone.native.alerts.length > 0;
  return Object.entries(steps).flatMap(([name, { weight, getArguments }]) => {
    const stepArguments = hasAlert && name !== 'answer' ? [] : getArguments(screen);
    return stepArguments.map((argument) => ({
      step: `${name} ${argument}`.trim(),
      weight: weight / stepArguments.length,
    }));
  });
}
