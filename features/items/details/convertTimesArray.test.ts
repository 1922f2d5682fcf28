import { convertTimesArray } from './convertTimesArray';

test('bookable times are shown day by day', () => {
  expect(convertTimesArray()).toEqual([]);
  const time = (day: number, startTime: string) => ({ day, startTime, capacity: 2 });
  expect(convertTimesArray([time(2, '16:00'), time(1, '09:00'), time(2, '10:00')])).toEqual([
    { ms: 1, workingHours: [{ startTime: '09:00', capacity: 2 }] },
    {
      ms: 2,
      workingHours: [
        { startTime: '10:00', capacity: 2 },
        { startTime: '16:00', capacity: 2 },
      ],
    },
  ]);
});
