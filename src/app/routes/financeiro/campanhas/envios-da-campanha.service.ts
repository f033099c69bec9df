import { Injectable, signal } from '@angular/core';
import { Gravacao } from '@app/shared/edicao/gravacao';
import { daPessoa } from '@app/shared/infra/sessao/da-pessoa';
import { ParcelaCampanha } from './campanha.service';

interface Registrada {
  codCampanha: number;
  dita?: object;
}

/**
 * Pledges and bills on their way. They outlive their screens: whoever goes back meanwhile and opens the screen again
 * can't send the same once more.
 */
@Injectable({ providedIn: 'root' })
export class EnviosDaCampanhaService {
  /** Locked by the code of the campaign. */
  readonly participacoes = daPessoa(() => new Gravacao());
  /** Locked by the code of the instalment, which may equal that of a campaign. */
  readonly boletos = daPessoa(() => new Gravacao());
  /** The address of each new bill, by instalment: a list that was read before doesn't have it. */
  readonly boletosGerados = daPessoa(() => signal<Record<number, string | undefined>>({}));
  /** The pledges that were made, each with the page that has said so. */
  private readonly registradas = daPessoa(() => signal<readonly Registrada[]>([]));

  /**
   * Ask for the function before reading instalments, and call it with the answer: that tells by itself which of the bills
   * known until then there still are.
   */
  conferirBoletos(): (parcelas: ParcelaCampanha[]) => void {
    const gerados = this.boletosGerados();
    const conhecidos = gerados();
    return (parcelas) =>
      gerados.update((links) => {
        const conferidos = parcelas.filter(({ codParcela }) => links[codParcela] === conhecidos[codParcela]);
        return { ...links, ...Object.fromEntries(conferidos.map(({ codParcela }) => [codParcela, undefined])) };
      });
  }

  /** Whether this page has to say that the pledge was made: the first one on which it can be read. */
  registrada(codCampanha: number, pagina: object): boolean {
    return this.registradas()().some((outra) => outra.codCampanha === codCampanha && (outra.dita ?? pagina) === pagina);
  }

  dizer(codCampanha: number, dita: object): void {
    if (this.registradas()().some((outra) => outra.codCampanha === codCampanha && !outra.dita)) {
      this.esquecer(codCampanha);
      this.registradas().update((todas) => [...todas, { codCampanha, dita }]);
    }
  }

  esquecer(codCampanha: number): void {
    this.registradas().update((todas) => todas.filter((outra) => outra.codCampanha !== codCampanha));
  }

  /** Ask for the function before sending: the mark is for whoever sent the pledge, though their session may have ended. */
  marcarRegistrada(): (codCampanha: number) => void {
    const registradas = this.registradas();
    return (codCampanha) =>
      registradas.update((todas) => [...todas.filter((outra) => outra.codCampanha !== codCampanha), { codCampanha }]);
  }
}
