import { act, renderHook } from '@testing-library/react-native';
import { alertFake } from '@/platform/alert/fake';
import { useAction } from './use-action';

test('an action runs once at a time, and a failure unlocks it and says why', async () => {
  const endings: { resolve(): void; reject(error: unknown): void }[] = [];
  const pay = jest.fn(
    (_amount: number) => new Promise<void>((resolve, reject) => endings.push({ resolve, reject })),
  );
  const { result } = renderHook(() => useAction(pay));
  const run = (amount: number) => act(async () => void result.current[0](amount));

  await run(1);
  await run(2);
  expect([pay.mock.calls, result.current[1]]).toEqual([[[1]], true]);
  await act(async () => endings[0]!.reject({ generalError: { message: 'Card refused' } }));
  expect([result.current[1], alertFake.shown.at(-1)?.message]).toEqual([false, 'Card refused']);

  await run(3);
  await act(async () => endings[1]!.resolve());
  expect([pay.mock.calls.length, result.current[1], alertFake.shown.length]).toEqual([2, false, 1]);
});
