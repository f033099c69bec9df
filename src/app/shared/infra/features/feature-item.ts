/** One entry of the feature catalogue: a screen's route, its address and how the menus show it. */
export interface FeatureItem {
  title?: string;
  /** Class list of the icon beside the title. */
  icon?: string;
  /** Route path below the tabs page; after `preProccess` the whole path. */
  path?: string;
  /** Address to navigate to, without parameters; derived from the path unless written. */
  url?: string;
  /** When true, the area's prefix is not put in front of this entry's path. */
  skipModulePrefix?: boolean;
  /** Name of the portal's text that replaces the title. */
  translatedFromConfiguracaoPortalKey?: string;
  /** A word in front of the title: "Procurar", "Meus". */
  prefix?: string;
  /** Portal flags, all of which must hold, whatever the name says; "!" in front demands that the flag is not set. */
  claimsOr?: string | string[];
  /** True: for a signed-in person only; false: for a signed-out one only. */
  logado?: boolean;
  routerDirection?: 'root';
  submenu?: FeatureItem[];
}

export interface MenuGroup {
  header?: string;
  menuItens: FeatureItem[];
}

/** An entry of a catalogue: once the catalogue is prepared, it has a path and an address. */
export const item = <T extends FeatureItem>(dados: T) => dados as T & { title: string; path: string; url: string };

/**
 * Prepares a catalogue in place, once, where it is defined: puts the area's prefix in front of each path,
 * nested entries below their parent's path, and derives the missing addresses.
 */
export function preProccess(prefix: string, features: object, includeParentPath = false): void {
  const entradas = Object.values(features).filter(
    (valor): valor is FeatureItem => !!valor && typeof valor === 'object',
  );
  for (const entrada of entradas) {
    if (entrada.path) {
      if (!entrada.skipModulePrefix) {
        entrada.path = prefix + entrada.path;
      }
      if (includeParentPath) {
        entrada.path = `${(features as FeatureItem).path}/${entrada.path}`;
      }
      if (!entrada.url || entrada.url === 'path') {
        entrada.url = '/' + entrada.path.replace(/\/:\w+/g, '');
      }
    }
  }
  entradas.forEach((entrada) => preProccess('', entrada, true));
}
