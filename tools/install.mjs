// The first step of `npm run check`, whose other steps are programs of installed packages.
import { installPackages } from './machine.mjs';

installPackages();
