// The package's entry also brings a DOM and a serializer, which would double its weight on the first page. It
// exports no other path, so the two files are named by their place in the pinned version.
export { Parser } from '../../node_modules/htmlparser2/dist/commonjs/Parser.js';
export { default as Tokenizer } from '../../node_modules/htmlparser2/dist/commonjs/Tokenizer.js';
