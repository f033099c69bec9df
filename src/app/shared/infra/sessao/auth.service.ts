import { inject, Injectable } from '@angular/core';
import { AppContextService } from './app-context.service';
import { URL_CONTRIBUICAO_ONLINE } from '@app/shared/infra/features/contribuicao-online';
import { FeatureItem, MenuGroup } from '@app/shared/infra/features/feature-item';

const SEM_HOST = /^https?:\/*$/;

/** Decides which entries of the menus a person may see. The catalogue itself stays as it is: menus get copies. */
@Injectable({ providedIn: 'root' })
export class AuthService {
  private readonly contexto = inject(AppContextService);

  filtrarOpcoesPorPermissaoUsuario(value: MenuGroup): MenuGroup {
    const copia = structuredClone(value);
    return { ...copia, menuItens: this.filtrarMenu(copia.menuItens) };
  }

  /** For a signed-out person: entries that need a sign-in stay, and lead to the sign-in screen. */
  filtrarOpcoesModuloAnonimo(value: MenuGroup): MenuGroup {
    const copia = structuredClone(value);
    return { ...copia, menuItens: this.filtrarMenu(copia.menuItens, true) };
  }

  filtrarOpcoesMenuUsuario(itens: FeatureItem[]): FeatureItem[] {
    return this.filtrarMenu(itens);
  }

  filtrarMenu(itens: FeatureItem[], anonimo = false): FeatureItem[] {
    return itens.filter((item) => {
      if (item.url === URL_CONTRIBUICAO_ONLINE) {
        this.enderecarContribuicao(item, anonimo);
      }
      if (!this.podeVerMenu(item, anonimo)) {
        return false;
      }
      item.submenu &&= this.filtrarMenu(item.submenu);
      return item.submenu?.length !== 0;
    });
  }

  podeMenu(item: FeatureItem): boolean {
    return this.podeVerMenu(item);
  }

  podeVerMenu(item: FeatureItem, estaModoAnonimo = false): boolean {
    const { estaLogado } = this.contexto;
    if (item.logado && estaModoAnonimo) {
      item.url = '/login';
      return true;
    }
    return (item.logado ?? estaLogado) === estaLogado && this.temPermissoes(item.claimsOr);
  }

  private temPermissoes(claims: string | string[] = []): boolean {
    const flags = this.contexto.configuracoesPortal ?? {};
    return [claims]
      .flat()
      .every((claim) => (claim.startsWith('!') ? flags[claim.slice(1)] !== true : flags[claim] === true));
  }

  /** Without a giving page of the church, a member sees the own contributions and anyone else signs in first. */
  private enderecarContribuicao(item: FeatureItem, anonimo: boolean): void {
    const { urlContribuicaoOnline: url, estaLogado } = this.contexto;
    if (url && (anonimo || !SEM_HOST.test(url))) {
      item.url = url;
    } else if (url && !estaLogado) {
      Object.assign(item, { url: '/login', routerDirection: 'root' });
    } else {
      item.url = '/Home.Pagamentos';
    }
  }
}
