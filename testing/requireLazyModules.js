/** Jest runs modules as scripts, and those cannot load others later: `import()` becomes a `require` in the tests. */
module.exports = ({ template }) => {
  const load = template.expression('Promise.resolve().then(() => INTEROP(require(ADDRESS)))');
  return {
    visitor: {
      CallExpression(path, state) {
        if (path.node.callee.type !== 'Import') return;
        const INTEROP = state.file.addHelper('interopRequireWildcard');
        path.replaceWith(load({ INTEROP, ADDRESS: path.node.arguments[0] }));
      },
    },
  };
};
