module.exports = (api) => {
  const test = api.env('test');
  return {
    // On phones Hermes does not wait at the first `await` of an async arrow function that has a pattern, a default or a
    // rest among its parameters. This preset rewrites such functions, orders and sign-in among them. With another preset,
    // or in code compiled past this one, they break on phones only, where no test would see it.
    presets: ['babel-preset-expo'],
    plugins: test ? ['@babel/plugin-transform-dynamic-import'] : [],
  };
};
