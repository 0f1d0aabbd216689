import { fetchStoresAction, refreshOrderMethodAction } from '@/core/actions';
import { SystemSettingService } from '@/core/settings';
import { stateStore } from '@/core/store';
import { generateTimeslots, getCurrentSlotCode } from './ordering-periods';

test.each([
  ['10:59', 'breakfast'],
  ['11:00', 'lunch'],
  ['23:30', 'night'],
  ['00:59', 'night'],
  ['01:00', 'brand'],
  ['14:00', ''],
])('returns the ordering period at %s', (time, slotCode) => {
  const [hours = 0, minutes] = time.split(':').map(Number);
  jest.useFakeTimers({ now: new Date(2025, 2, 3, hours, minutes) });
  stateStore.dispatch(refreshOrderMethodAction({ store: { id: 1, code: 'K01' } }));
  stateStore.dispatch(
    fetchStoresAction({
      stores: [
        {
          id: 1,
          code: 'K01',
          orderingPeriods: [
            { slotCode: 'breakfast', fromTime: '07:00', toTime: '11:00' },
            { slotCode: 'lunch', fromTime: '11:00 AM', toTime: '2:00 PM' },
            { slotCode: 'night', fromTime: '23:00', toTime: '01:00' },
            { slotCode: 'unknown end', fromTime: '00:00', toTime: null },
          ],
        },
      ],
    }),
  );
  SystemSettingService.register({
    systemSettings: [
      { name: 'vendor_specific_system_setting_key', value: 'shop' },
      {
        name: 'vendor_specific_settings.shop.ordering_periods',
        value: [{ slotCode: 'brand', fromTime: '01:00', toTime: '07:00' }],
      },
    ],
  });
  expect(getCurrentSlotCode()).toBe(slotCode);
  jest.useRealTimers();
});

test('returns a time slot for each interval between the start and end times', () => {
  const getSlots = (start: string, end: string, interval: number) =>
    generateTimeslots({ start, end, interval });
  expect(getSlots('11:30', '12:30', 30)).toEqual(['11:30 AM', '12:00 PM', '12:30 PM']);
  expect(getSlots('11:00', '11:50', 30)).toHaveLength(2);
  expect([getSlots('12:00', '11:00', 30), getSlots('11:00', '12:00', 0), getSlots('x', '12:00', 5)]).toEqual([
    [],
    [],
    [],
  ]);
});
