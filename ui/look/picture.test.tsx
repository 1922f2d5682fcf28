import { act, fireEvent, render, screen } from '@testing-library/react';
import { onlineManager } from '@tanstack/react-query';
import { Text } from 'react-native';
import { Picture } from './Picture';

test('a picture that failed gives way to its fallback, and is fetched again once the device is back online', () => {
  const { rerender } = render(<Picture source="https://pelora.example/logo.png" fallback={<Text>P</Text>} />);
  fireEvent.error(document.querySelector('img')!);
  screen.getByText('P');
  act(() => onlineManager.setOnline(false));
  screen.getByText('P');
  act(() => onlineManager.setOnline(true));
  expect(document.querySelector('img')?.src).toBe('https://pelora.example/logo.png');
  expect(screen.queryByText('P')).toBeNull();
  rerender(<Picture source={undefined} fallback={<Text>P</Text>} />);
  screen.getByText('P');
});

test('without a fallback the place of a failed picture stays empty, unless the picture says something', () => {
  const { rerender } = render(<Picture source="https://pelora.example/slide.jpg" />);
  fireEvent.error(document.querySelector('img')!);
  expect(document.querySelector('img')).toBeNull();
  rerender(<Picture source="https://pelora.example/receipt.jpg" accessibilityLabel="receipt" />);
  fireEvent.error(screen.getByRole('img', { name: 'receipt' }));
  screen.getByRole('img', { name: 'receipt' });
});
