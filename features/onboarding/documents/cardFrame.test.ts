import { cardPart, layOutCardCamera } from './cardFrame';

const CARD = 8.5 / 5.5;
const phone = { width: 360, height: 800 };

test('the frame stands in the middle of the preview, and of a window of any shape', () => {
  const { preview, frame } = layOutCardCamera(phone, CARD);
  expect(preview).toEqual({ width: 360, height: 480 });
  expect(frame.x).toBeCloseTo(18);
  expect(frame.y).toBeCloseTo(135.176, 3);
  expect(frame.height).toBeCloseTo(209.647, 3);
  // A high frame leaves room for the buttons.
  expect(layOutCardCamera(phone, 0.5).frame).toMatchObject({ width: 168, height: 336 });
  expect(layOutCardCamera({ width: 1280, height: 800 }, CARD).preview).toEqual({ width: 600, height: 800 });
});

test.each([
  ['upright', 3024, 4032, { originX: 151, originY: 1135, width: 2722, height: 1761 }],
  ['lying', 4032, 3024, { originX: 995, originY: 852, width: 2041, height: 1321 }],
  ['too small for the frame', 100, 133, { originX: 0, originY: 34, width: 100, height: 65 }],
])('what the frame shows of a photo is cut out: %s', (_, width, height, part) => {
  const { preview, frame } = layOutCardCamera(phone, CARD);
  expect(cardPart({ width, height }, preview, frame)).toEqual(part);
});
