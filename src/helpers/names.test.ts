// Checks that one build setting decides the order of first and last name in strings, field lists
// and objects.
test.each([
  ['true', 'Chan Tai Man', 'Chan, Tai Man', ['lastName', 'firstName']],
  ['', 'Tai Man Chan', 'Tai Man, Chan', ['firstName', 'lastName']],
])('formats a name with LAST_NAME_FIRST="%s" as "%s"', (LAST_NAME_FIRST, name, nameWithComma, fields) => {
  // The module must be loaded again after the mock is set, or the second case would reuse the
  // first one's setting.
  jest.resetModules();
  jest.doMock('@/core/config', () => ({ __CONF__: { LAST_NAME_FIRST } }));
  const { nameOrderHelper } = require('./names') as typeof import('./names');
  expect(nameOrderHelper.orderString('Tai Man', 'Chan')).toBe(name);
  expect(nameOrderHelper.orderString_Comma('Tai Man', 'Chan')).toBe(nameWithComma);
  expect(nameOrderHelper.orderArray()).toEqual(fields);
  expect(Object.entries(nameOrderHelper.orderObject())).toEqual(fields.map((field) => [field, '']));
});
