import { useEffect } from 'react';
import { observer } from 'mobx-react-lite';
import { render } from '@testing-library/react';
import { useLatestCallback } from './useLatestCallback';

test('an effect of an observer calls what was drawn last', () => {
  const seen: number[] = [];
  const Observer = observer(function Observer({ value }: { value: number }) {
    const report = useLatestCallback(() => seen.push(value));
    useEffect(() => {
      report();
    }, [value, report]);
    return null;
  });
  const { rerender } = render(<Observer value={1} />);
  rerender(<Observer value={2} />);
  rerender(<Observer value={3} />);
  expect(seen).toEqual([1, 2, 3]);
});
