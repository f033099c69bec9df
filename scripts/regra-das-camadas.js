import { posix, relative, sep } from 'node:path';

const ATALHOS = { '@core/': 'core/', '@app/': 'src/app/', '@env/': 'src/environments/' };
const AREA = /^src\/app\/(home|layout|routes\/[^/]+)\//;

/** Where an import leads, from the project's root; undefined for a package. */
function destino(pedido, arquivo) {
  const atalho = Object.keys(ATALHOS).find((inicio) => pedido.startsWith(inicio));
  if (atalho) {
    return pedido.replace(atalho, ATALHOS[atalho]);
  }
  return pedido.startsWith('.') ? posix.join(posix.dirname(arquivo), pedido) : undefined;
}

function falha(de, para) {
  const area = AREA.exec(de)?.[1];
  const outra = AREA.exec(para)?.[1];
  if (de.startsWith('core/') && !para.startsWith('core/')) {
    return 'core';
  }
  if (de.startsWith('src/app/shared/') && outra) {
    return 'shared';
  }
  return area && outra && area !== outra && /\.(component|routes)$/.test(para) ? 'tela' : undefined;
}

/** Imports run one way: core, then shared, then the shell, the home feed and the areas. */
export default {
  meta: {
    type: 'problem',
    messages: {
      core: 'The core library imports nothing of the application.',
      shared: 'What is shared imports nothing of the shell, the home feed or an area.',
      tela: "An area may use another area's service or entity, not its screens: what two areas open belongs in shared.",
    },
  },
  create(contexto) {
    const arquivo = relative(contexto.cwd, contexto.filename).replaceAll(sep, '/');
    const conferir = ({ source }) => {
      const para = typeof source?.value === 'string' && destino(source.value, arquivo);
      const messageId = para && falha(arquivo, para);
      if (messageId) {
        contexto.report({ node: source, messageId });
      }
    };
    return {
      ImportDeclaration: conferir,
      ImportExpression: conferir,
      ExportNamedDeclaration: conferir,
      ExportAllDeclaration: conferir,
    };
  },
};
