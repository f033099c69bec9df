/*
 * Finds the catalogue entry that belongs to a route path by a depth-first search through the area
 * records. The imported modules prepare their entries while loading, so the search sees full
 * paths, parameters included.
 */
import { features_agendacontato } from './agendacontato';
import { features_areaspastorais } from './areaspastorais';
import { features_assembleia } from './assembleia';
import { features_biblioteca } from './biblioteca';
import { features_comunicacoes } from './comunicacoes';
import { features_discipulado } from './discipulado';
import { features_ensino } from './ensino';
import { features_eventos } from './eventos';
import { FeatureItem } from './feature-item';
import { features_financeiro } from './financeiro';
import { features_fornecedor } from './fornecedor';
import { features_gestao } from './gestao';
import { features_home } from './home';
import { features_igrejas } from './igrejas';
import { features_kids } from './kids';
import { features_membresia } from './membresia';
import { features_ministerio } from './ministerio';
import { features_pequenosgrupos } from './pequenosgrupos';
import { features_visita } from './visita';

/**
 * The order matters when two entries share a path, because the search stops at the first.
 */
const catalogo = {
  features_home,
  features_membresia,
  features_agendacontato,
  features_areaspastorais,
  features_assembleia,
  features_biblioteca,
  features_comunicacoes,
  features_discipulado,
  features_ensino,
  features_eventos,
  features_financeiro,
  features_fornecedor,
  features_gestao,
  features_igrejas,
  features_kids,
  features_ministerio,
  features_pequenosgrupos,
  features_visita,
};

/** Finds the first catalogue entry that has the path of a route. */
export function entradaDaRota(path: string | undefined, entradas: object = catalogo): FeatureItem | undefined {
  for (const entrada of Object.values(entradas) as (FeatureItem | string | undefined)[]) {
    if (entrada && typeof entrada === 'object') {
      // An entry is tested before those nested in it. For homenoticias/noticia/:id the search
      // enters features_home, passes noticias, whose path is only homenoticias, and finds noticia
      // one level below. The nested call gets the entry itself, so the default catalogue serves
      // the outermost call alone.
      const achada = entrada.path === path ? entrada : entradaDaRota(path, entrada);
      if (achada) {
        return achada;
      }
    }
  }
  // Tells the caller one level up to go on with its next entry.
  return undefined;
}
