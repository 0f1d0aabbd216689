import { readdirSync } from 'node:fs';
import * as api from '.';

const endpointFiles = readdirSync(`${__dirname}/endpoints`).filter((file) => !file.includes('.test.'));

test.each(endpointFiles)('exports every endpoint function from %s', (file) => {
  expect(api).toMatchObject(jest.requireActual(`./endpoints/${file}`));
});
