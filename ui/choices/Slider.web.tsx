/*
 * Leaves dragging to a range input without fixed steps, and handles the arrow keys itself so that
 * they move by `step`.
 */
import type { SliderProps } from './Slider';

/** The browser's own slider: it knows fingers, keys and screen readers. */
export function Slider({ value, maximum, onChange, label, valueText, step, colour }: SliderProps) {
  return (
    <input
      type="range"
      min={0}
      max={maximum}
      step="any"
      value={value}
      aria-label={label}
      aria-valuetext={valueText}
      onChange={({ target }) => onChange(Number(target.value))}
      onKeyDown={(event) => {
        // Other keys find nothing here and stay with the browser.
        const steps = { ArrowRight: step, ArrowUp: step, ArrowLeft: -step, ArrowDown: -step }[event.key];
        if (!steps) return;
        // Otherwise the browser would move the thumb by its own step as well.
        event.preventDefault();
        onChange(Math.min(Math.max(value + steps, 0), maximum));
      }}
      style={{ flex: 1, minWidth: 0, height: 44, margin: 0, accentColor: colour }}
    />
  );
}
