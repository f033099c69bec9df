import { Component, inject, input, output } from '@angular/core';
import { map } from 'rxjs';
import { listaOuFalha } from '@core/requests/respostas';
import { Busca } from '@app/shared/leitura/busca';
import { SharedModule } from '../../../shared/shared.module';
import { EnderecoEncontroService, EnderecoParticipante } from './endereco-encontro.service';

/** Finds a participant at whose home the group will meet. It has to stand inside the form of the address. */
@Component({
  selector: 'app-enderecos-participantes',
  imports: [SharedModule],
  template: `
    <app-input
      name="buscaEndereco"
      label="Obter endereço de um participante do grupo."
      placeholder="Digite o nome ou parte para procura..."
      (input)="obterEnderecoParticipante($event)"
    />
    @for (participante of participantes.itens; track $index) {
      <div class="linha linha-alta">
        <div class="linha-texto copiavel">
          <span class="linha-titulo">{{ participante.nome }}</span>
          <small>{{ participante.endereco }}{{ participante.numero ? ', ' + participante.numero : '' }}</small>
          @if (participante.complemento) {
            <small>{{ participante.complemento }}</small>
          }
          @if (participante.bairro) {
            <small>{{ participante.bairro }}</small>
          }
          @if (participante.cidade) {
            <small>{{ participante.cidade }} {{ participante.uf }}</small>
          }
        </div>
        <button type="button" class="linha-botao btn-destaque-normal" (click)="escolher(participante)">
          Vai ser nesse Endereço
        </button>
      </div>
    }
    <app-situacao [de]="participantes" />
  `,
})
export class EnderecosParticipantesComponent {
  readonly codPG = input.required<number>();
  readonly escolhido = output<EnderecoParticipante>();

  private readonly service = inject(EnderecoEncontroService);
  protected readonly participantes = new Busca(
    (pesquisa) =>
      this.service
        .obterEnderecoParticipante(this.codPG(), pesquisa)
        .pipe(map((achados) => listaOuFalha(achados)?.filter(({ endereco }) => endereco) ?? [])),
    { perguntaSemTexto: false },
  );

  protected obterEnderecoParticipante({ target }: Event): void {
    this.participantes.buscar((target as HTMLInputElement).value.trimEnd());
  }

  protected escolher(participante: EnderecoParticipante): void {
    this.participantes.limpar();
    this.escolhido.emit(participante);
  }
}
