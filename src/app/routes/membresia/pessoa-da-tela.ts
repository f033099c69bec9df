import { inject } from '@angular/core';
import { ToastService } from '@app/shared/infra/dialogos/toast.service';
import { DataTempStorageService } from '@app/shared/infra/navegacao/data-temp-storage.service';
import { Navegacao } from '@app/shared/infra/navegacao/navegacao';
import { DadosPaginaPessoa, PESSOA } from '@app/shared/infra/navegacao/pessoa-entregue';
import { AppContextService } from '@app/shared/infra/sessao/app-context.service';

/** Whose record a screen shows: the person whom another screen handed over, else the signed-in one. */
export class PessoaDaTela {
  readonly codigo: number;
  /** What another screen handed over; undefined when a menu opened this one. */
  readonly entregue?: DadosPaginaPessoa;

  /**
   * `aviso` tells people that the record is their own, where it takes the place of somebody else's: the two look alike, and they
   * might go on writing about the other person.
   */
  constructor(aviso?: string) {
    const dados = inject(DataTempStorageService);
    const antes = dados.lembrado(PESSOA);
    this.entregue = dados.receber(PESSOA) ?? (inject(Navegacao).voltou ? antes : undefined);
    dados.lembrar(PESSOA, this.entregue);
    const outra = Number(this.entregue?.codigo);
    this.codigo = outra > 0 ? outra : inject(AppContextService).usuarioDados.codigo;
    if (aviso && antes?.codigo && antes.codigo !== this.codigo && !this.entregue) {
      void inject(ToastService).showNotificationMessage(aviso);
    }
  }
}
