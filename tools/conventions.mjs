// The import rules of CONTRIBUTING.md that lint cannot express.
import { readdirSync, readFileSync } from 'node:fs';
import { join, posix } from 'node:path';
import { root } from './machine.mjs';

/** "screens/catalogue/brands" for every file in that folder. */
const screenOf = (path) => /^screens\/[^/]+\/[^/]+/.exec(path)?.[0];

const rules = [
  {
    breaks: (file, target, isType) =>
      !isType &&
      /^screens\/.*View(\.\w+)?\.tsx$/.test(file) &&
      /^(core\/store|core\/actions|core\/order-method|api|services|react-redux)(\/|$)/.test(target),
    says: 'A view only renders: its container reads the store, its controller calls endpoints and services.',
  },
  {
    breaks: (file, target) =>
      screenOf(file) &&
      screenOf(target) &&
      screenOf(file) !== screenOf(target) &&
      screenOf(file) !== 'screens/system/development',
    says: 'A screen opens another by its route name; what two screens need belongs in components.',
  },
  {
    breaks: (_file, target) => /^(services(\/index)?|components\/helpers)$/.test(target),
    says: 'Import the module itself: the index loads all the others with it.',
  },
];

const imports = /(?:\b(?:import|export)(\s+type\b)?[^;']*?\bfrom\s*|\bimport\s*\(?\s*)'([^']+)'/g;

const resolve = (file, name) =>
  name.startsWith('.') ? posix.join(posix.dirname(file), name) : name.replace(/^@\//, '');

const source = join(root, 'src');
const files = readdirSync(source, { recursive: true })
  .map((file) => file.replaceAll('\\', '/'))
  .filter((file) => /\.tsx?$/.test(file) && !/\.test\.tsx?$/.test(file));

for (const file of files) {
  if (readFileSync(join(source, file), 'utf8').includes('Date.parse(')) {
    console.error(`src/${file} calls Date.parse\n  Hermes reads only ISO forms with it: use dayjs.`);
    process.exitCode = 1;
  }
  for (const [, isType, name] of readFileSync(join(source, file), 'utf8').matchAll(imports)) {
    const broken = rules.find(({ breaks }) => breaks(file, resolve(file, name), isType));
    if (!broken) continue;
    console.error(`src/${file} imports ${name}\n  ${broken.says}`);
    process.exitCode = 1;
  }
}
