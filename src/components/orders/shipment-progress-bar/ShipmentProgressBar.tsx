import { LinearGradient } from 'expo-linear-gradient';
import { View } from 'react-native';
import { Text } from '@/components/layout/text';
import { Icon } from '@/components/media/icon';
import type { Shipment } from '@/core/records';
import { color, createStyleFactory } from '@/theme';
import { getProgressSteps, type StepState } from './progress-steps';

const STATE_ICONS = { done: 'IconTick', doing: 'IconHellip', fail: 'IconCrossBold' } as const;
const GRADIENT_START = { x: 0, y: 0 };
const GRADIENT_END = { x: 1, y: 0 };

const getStepColor = (state: StepState, part: 'background' | 'icon' | 'label') =>
  color(`shipmentProgressBar.${state}.${part}`);

export function ShipmentProgressBar({
  shipment,
  stateOverride,
}: {
  shipment?: Shipment | null;
  stateOverride?: string | false;
}) {
  const sheet = shipmentProgressBarStyles();
  const steps = getProgressSteps(shipment, stateOverride);
  if (!steps.length) return null;
  const gradientColors = steps.map(({ state }) => getStepColor(state, 'background')) as [
    string,
    string,
    ...string[],
  ];
  const currentStep = steps.findLast(({ state }) => state !== 'todo');
  return (
    <View role="list" style={sheet.steps}>
      {steps.length > 1 && (
        <LinearGradient
          aria-hidden
          colors={gradientColors}
          start={GRADIENT_START}
          end={GRADIENT_END}
          style={sheet.bar}
        />
      )}
      {steps.map((step) => {
        const { number, state, label } = step;
        const iconSize = state === 'fail' ? 10 : 12;
        return (
          <View
            key={number}
            role="listitem"
            {...(step === currentStep && { 'aria-current': 'step' })}
            // `aria-current` only works in browsers. In native apps, screen readers announce the current step
            // as selected.
            accessible
            accessibilityState={{ selected: step === currentStep }}
            style={sheet.step}
          >
            <View style={[sheet.circle, { backgroundColor: getStepColor(state, 'background') }]}>
              {state !== 'todo' && (
                <Icon
                  name={STATE_ICONS[state]}
                  width={iconSize}
                  height={iconSize}
                  style={{ color: getStepColor(state, 'icon') }}
                />
              )}
            </View>
            <Text style={[sheet.label, { color: getStepColor(state, 'label') }]}>{label}</Text>
          </View>
        );
      })}
    </View>
  );
}

export const shipmentProgressBarStyles = createStyleFactory(() => ({
  steps: { flexDirection: 'row', marginTop: 19 },
  bar: { position: 'absolute', top: 11, left: '16.7%', right: '16.7%', height: 3 },
  // Give all steps the same width, so that their labels don't overlap on narrow phones.
  step: { flex: 1, alignItems: 'center', gap: 5 },
  circle: { width: 24, height: 24, alignItems: 'center', justifyContent: 'center', borderRadius: 12 },
  label: { maxWidth: 100, fontSize: 12, textAlign: 'center' },
}));
