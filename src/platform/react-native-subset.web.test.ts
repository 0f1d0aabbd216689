import { readdirSync, readFileSync } from 'node:fs';
import * as used from './react-native-subset.web';

test('the list finds everything that it uses of React Native', () => {
  const folder = 'node_modules/@shopify/flash-list/dist';
  const files = readdirSync(folder, { recursive: true, encoding: 'utf8' });
  const code = files.filter((file) => /^(?!.*__tests__).*\.js$/.test(file));
  const names = code.flatMap((file) =>
    readFileSync(`${folder}/${file}`, 'utf8').match(/(?<=react_native_1\.)\w+/g),
  );
  expect(names).toContain('ScrollView');
  expect(Object.keys(used)).toEqual(expect.arrayContaining(names.filter(Boolean)));
});
