const { readFileSync } = require('node:fs');
const { join } = require('node:path');

const INDEX = join(__dirname, '../src/components/index.ts');
const EXPORT = /export \{([^}]*)\} from '([^']+)'/g;

/** Where each name of the kit's index comes from. */
function readIndex() {
  const homes = new Map();
  for (const [, names, source] of readFileSync(INDEX, 'utf8').matchAll(EXPORT)) {
    for (const name of names.split(',')) {
      const [own, given = own] = name
        .trim()
        .replace(/^type /, '')
        .split(' as ');
      if (own) homes.set(given, { own, source: source.replace(/^\.\//, '@/components/') });
    }
  }
  return homes;
}

/**
 * Screens import the kit from one place. In the built application each import leads to the part itself, so that the
 * first screen doesn't bring along what only others use.
 */
module.exports = ({ types }) => {
  const homes = readIndex();
  return {
    visitor: {
      ImportDeclaration(path) {
        const { source, specifiers, importKind } = path.node;
        if (source.value !== '@/components' || importKind === 'type') return;
        const values = specifiers.filter((specifier) => specifier.importKind !== 'type');
        const direct = values.map(({ imported, local }) => {
          const home = homes.get(imported.name);
          if (!home) throw path.buildCodeFrameError(`The kit has no ${imported.name}`);
          return types.importDeclaration(
            [types.importSpecifier(local, types.identifier(home.own))],
            types.stringLiteral(home.source),
          );
        });
        path.replaceWithMultiple(direct);
      },
    },
  };
};

module.exports.INDEX = INDEX;
