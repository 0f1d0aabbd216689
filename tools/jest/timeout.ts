// The first test of a file also compiles the screens that it opens, which takes long on a busy machine.
jest.setTimeout(180_000);
