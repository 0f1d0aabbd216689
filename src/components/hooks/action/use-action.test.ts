import { act, renderHook } from '@testing-library/react-native';
import { alertFake } from '@/platform/alert/fake';
import { useAction } from './use-action';

test('ignores further calls while an action is running, and shows an alert if the action fails', async () => {
  const payments: { resolve(): void; reject(error: unknown): void }[] = [];
  const pay = jest.fn(
    (_amount: number) => new Promise<void>((resolve, reject) => payments.push({ resolve, reject })),
  );
  const { result } = renderHook(() => useAction(pay));
  const callAction = (amount: number) => act(async () => void result.current[0](amount));

  await callAction(1);
  await callAction(2);
  expect([pay.mock.calls, result.current[1]]).toEqual([[[1]], true]);
  await act(async () => payments[0]!.reject({ generalError: { message: 'Card refused' } }));
  expect([result.current[1], alertFake.alerts.at(-1)?.message]).toEqual([false, 'Card refused']);

  await callAction(3);
  await act(async () => payments[1]!.resolve());
  expect([pay.mock.calls.length, result.current[1], alertFake.alerts.length]).toEqual([2, false, 1]);
});
