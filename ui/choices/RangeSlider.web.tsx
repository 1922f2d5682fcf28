import type { RangeSliderProps } from './RangeSlider';

/** The two sliders lie on each other, so only their thumbs take touches. */
const thumb =
  'appearance:none;pointer-events:auto;width:44px;height:44px;border:0;cursor:pointer;' +
  'background:radial-gradient(circle,currentColor 9.5px,transparent 10px)';
const css = `.range-slider::-webkit-slider-thumb{${thumb}}.range-slider::-moz-range-thumb{${thumb}}`;

/** Two of the browser's own sliders on one line: they know fingers, keys and screen readers. */
export function RangeSlider(props: RangeSliderProps) {
  const { maximum, step, colour, restColour, textOf } = props;
  const low = Math.min(Math.max(props.low, 0), maximum);
  const high = Math.min(Math.max(props.high, low), maximum);
  const share = (value: number) => `${maximum > 0 ? (value / maximum) * 100 : 0}%`;
  const thumbs = [
    { value: low, label: props.lowLabel, set: (value: number) => props.onChangeLow(Math.min(value, high)) },
    { value: high, label: props.highLabel, set: (value: number) => props.onChangeHigh(Math.max(value, low)) },
  ];
  return (
    <div dir="ltr" style={{ position: 'relative', height: 44 }}>
      <style>{css}</style>
      <div
        style={{
          position: 'absolute',
          insetBlockStart: 20,
          insetInline: 22,
          height: 4,
          borderRadius: 2,
          background: `linear-gradient(to right, ${restColour} ${share(low)}, ${colour} ${share(low)} ${share(high)}, ${restColour} ${share(high)})`,
        }}
      />
      {thumbs.map(({ value, label, set }, index) => (
        <input
          key={label}
          className="range-slider"
          type="range"
          min={0}
          max={maximum}
          step={step}
          value={value}
          aria-label={label}
          aria-valuetext={textOf(value)}
          onChange={({ target }) => set(Number(target.value))}
          style={{
            position: 'absolute',
            inset: 0,
            width: '100%',
            height: 44,
            margin: 0,
            // Lies on top in the right half: with both thumbs at the right end, only the lower one can still move.
            zIndex: index === 0 && low > maximum / 2 ? 1 : undefined,
            appearance: 'none',
            background: 'none',
            color: colour,
            pointerEvents: 'none',
          }}
        />
      ))}
    </div>
  );
}
