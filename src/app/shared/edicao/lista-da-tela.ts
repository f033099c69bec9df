import { map, Observable } from 'rxjs';
import { listaOuFalha } from '@core/search/respostas';
import { LeituraDaTela } from './leitura-da-tela';

/**
 * A list that a screen reads by itself, whole:
 *
 *     protected readonly veiculos = new ListaDaTela((codPessoa: number) => this.service.obterVeiculo(codPessoa));
 *
 * `veiculos.ler(codPessoa)` asks, `veiculos.reler()` asks again after a write. In the template:
 *
 *     @for (veiculo of veiculos.itens; track veiculo.placa) { ... }
 *     <app-situacao [de]="veiculos">Nenhum veículo foi encontrado.</app-situacao>
 */
export class ListaDaTela<T, Pergunta extends unknown[] = []> extends LeituraDaTela<T[], Pergunta> {
  constructor(perguntar: (...pergunta: Pergunta) => Observable<T[] | null>) {
    super((...pergunta) => perguntar(...pergunta).pipe(map(listaOuFalha)));
  }

  get itens(): T[] {
    return this.valor ?? [];
  }

  /** Writes into an item of the list what the service now has, and draws it anew. */
  mudar(item: T & object, mudanca: Partial<T>): void {
    Object.assign(item, mudanca);
    this.atualizar((itens) => [...itens]);
  }

  /** The same for what the person has marked and not yet saved: until then the list is not read again by itself. */
  marcar(item: T & object, mudanca: Partial<T>): void {
    Object.assign(item, mudanca);
    this.editar((itens) => [...itens]);
  }
}
