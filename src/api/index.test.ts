import { readdirSync } from 'node:fs';
import * as api from '.';

const families = readdirSync(`${__dirname}/endpoints`).filter((file) => !file.includes('.test.'));

test.each(families)('the index offers every operation of %s', (file) => {
  expect(api).toMatchObject(jest.requireActual(`./endpoints/${file}`));
});
