import { act, create } from 'react-test-renderer';

test('x', async () => {
  console.log(fetch.toString().slice(0, 200), typeof AbortController, typeof document, typeof location);
  const { App } = require('./App');
  let r: any;
  await act(async () => { r = create(<App />); });
  await act(async () => { await new Promise((d) => setTimeout(d, 3000)); });
  console.log(JSON.stringify(r.toJSON(), null, 1)?.slice(0, 3000));
});
