import type { ScreenContent } from '../harness/reading';
import type { Phone } from '../phone';
import type { Ledger } from './ledger';

export interface Screen extends ScreenContent {
  route: string;
}

export interface Step {
  /** How often it is taken, compared with the others on offer. */
  weight: number;
  /** What the screen offers it for; without an argument that is an empty text. */
  offers: (screen: Screen) => string[];
  take: (argument: string) => Promise<unknown>;
}

export type Steps = Record<string, Step>;
type Name = string | RegExp;

export const once = (isOffered: boolean) => (isOffered ? [''] : []);

const controlOf = ({ controls }: ScreenContent, name: Name) =>
  controls.find(
    (one) => one.isEnabled && (typeof name === 'string' ? one.name === name : name.test(one.name)),
  );

export const offersControl = (screen: Screen, route: string, name: Name) =>
  screen.route === route && controlOf(screen, name) !== undefined;

export const hasCartTab = ({ controls }: ScreenContent) =>
  controls.some(({ role, name }) => role === 'tab' && name.startsWith('Cart'));

/** What the steps have in common. */
export function handsOf(phone: Phone, ledger: Ledger) {
  async function press(name: Name) {
    await phone.waitUntilIdle();
    await phone.waitFor(() => {
      // It interrupts the step, and the next one answers it.
      if (phone.native.alerts.length) return;
      const control = controlOf(phone.readScreen(), name);
      if (!control) throw new Error(`There is no enabled ${name}.`);
      phone.fireEvent(control.element, 'press');
    });
  }
  return {
    phone,
    ledger,
    press,
    /** A step that only presses one control. */
    pressing: (route: string, name: Name, weight: number): Step => ({
      weight,
      offers: (screen) => once(offersControl(screen, route, name)),
      take: () => press(name),
    }),
    isMember: () => phone.getState().userProfile.user.isLoggedIn,
  };
}

export type Hands = ReturnType<typeof handsOf>;

/** The steps on offer, each with its share of the choice. */
export function offersOf(phone: Phone, steps: Steps) {
  const screen = { ...phone.readScreen(), route: phone.getRouteName() ?? '' };
  const isCovered = phone.native.alerts.length > 0;
  return Object.entries(steps).flatMap(([name, { weight, offers }]) => {
    const found = isCovered && name !== 'answer' ? [] : offers(screen);
    return found.map((argument) => ({ step: `${name} ${argument}`.trim(), weight: weight / found.length }));
  });
}
