/**
 * Our own lint rules. `layers`: dependencies point one way, from the screens down to the platform, and an area uses
 * another one only through its `shared/` folder. `sides`: styles name start and end, so that every screen mirrors.
 */
const path = require('node:path');

const root = path.dirname(__dirname);

/** From the lowest to the highest; the first pattern that fits a file decides. */
const layers = [
  [
    0,
    /^app\/(buildFlags|settings|telemetry|queryClient|useLatestCallback)\b|^app\/request\/reply|^app\/translations\/(language|tables|fetchTable|texts\/)/,
  ],
  [1, /^app\/(platform|persistence)\//],
  [2, /^app\/(stores|request|translations)\/|^app\/flags\b/],
  [3, /^api\//],
  [4, /^app\/session\//],
  [5, /^ui\/|^app\/useFonts\b/],
  [6, /^features\//],
  [7, /^app\//],
  [8, /^(local-backend|e2e|scripts)\//],
];

const layerOf = (file) => layers.find(([, pattern]) => pattern.test(file))?.[0];
const areaOf = (file) => /^features\/([^/]+)\//.exec(file)?.[1];

const importRule = (check) => ({
  create(context) {
    const file = path.relative(root, context.filename).replaceAll('\\', '/');
    if (/\.test\.tsx?$/.test(file)) return {};
    const visit = (node) => {
      const source = node.source?.value;
      if (typeof source !== 'string') return;
      const target = source.startsWith('@/')
        ? source.slice(2)
        : source.startsWith('.')
          ? path.posix.join(path.posix.dirname(file), source)
          : undefined;
      const message = target && check(file, target);
      if (message) context.report({ node, message });
    };
    return { ImportDeclaration: visit, ImportExpression: visit, ExportNamedDeclaration: visit };
  },
});

const physicalSides =
  /^(left|right|(margin|padding)(Left|Right)|border(Top|Bottom)?(Left|Right)(Width|Color|Radius|Style))$/;

module.exports = {
  meta: { name: 'house' },
  rules: {
    layers: importRule((file, target) => {
      if (layerOf(target) > layerOf(file)) return `${file} must not depend on ${target}, which lies above it.`;
      const area = areaOf(target);
      if (area && areaOf(file) && area !== areaOf(file) && !target.startsWith(`features/${area}/shared/`)) {
        return `Another area is used only through features/${area}/shared/.`;
      }
      return undefined;
    }),
    sides: {
      create(context) {
        return {
          Property(node) {
            const name = node.key.name ?? node.key.value;
            const isSide =
              physicalSides.test(name) || (name === 'textAlign' && /^(left|right)$/.test(node.value.value));
            if (isSide && node.parent.type === 'ObjectExpression') {
              context.report({ node, message: `"${name}" is not mirrored everywhere: name start or end.` });
            }
          },
        };
      },
    },
  },
};
