import { booleanAttribute, Component, computed, input, output } from '@angular/core';
import { KidsRetornoCheckin } from '@app/shared/entidades/kids/kids-checkin';
import { KidsCrianca, nomeNaLista } from '../entidades/kids-crianca';
import { AvatarComponent } from '@app/shared/components/avatar/avatar.component';
import { Icone, ICONES } from './icones';

/**
 * A child in a list: photo, name and icons. Further lines stand between its tags, and what has `fim` at the right end:
 *
 *     <app-cartao-crianca [crianca]="crianca" [retorno]="crianca.retornoCheckin" (resultado)="abrir(crianca)">
 *       <small>Reservado</small>
 *       <app-chave-imediata fim ... />
 *     </app-cartao-crianca>
 *
 * The result of a check-in replaces the icons and what has `fim`. A tap anywhere on the card counts for its button, as it
 * does for any `<button fim class="excluir linha-toda">`.
 */
@Component({
  selector: 'app-cartao-crianca',
  imports: [AvatarComponent],
  template: `
    <app-avatar [imgUrl]="crianca().foto" />
    <span class="linha-texto">
      <strong>{{ nome() }}</strong>
      <ng-content />
      @if (retorno()?.tipoProblema) {
        <small class="alerta">Check-in não realizado</small>
      }
      @if (icones().length) {
        <span class="icones">
          @for (icone of icones(); track icone.classe) {
            <span [class.alerta]="icone.alerta">
              <i role="img" [class]="icone.classe" [attr.aria-label]="icone.texto"></i>
              @if (icone === ultimoIcone()) {
                <small aria-hidden="true">{{ icone.texto }}</small>
              }
            </span>
          }
        </span>
      }
    </span>
    @if (retorno(); as retorno) {
      <button type="button" class="excluir linha-toda" (click)="resultado.emit()">
        @if (retorno.tipoProblema) {
          <i
            class="las la-exclamation-triangle la-2x alerta"
            role="img"
            [attr.aria-label]="nome() + ': check-in não realizado'"
          ></i>
        } @else {
          <i class="las la-check-double la-2x" role="img" [attr.aria-label]="nome() + ': check-in realizado'"></i>
        }
      </button>
    } @else {
      <ng-content select="[fim]" />
    }
  `,
  styleUrl: './cartao-crianca.component.scss',
  host: { class: 'linha' },
})
export class CartaoCriancaComponent {
  readonly crianca = input.required<KidsCrianca>();
  /** All children of the list: two with the same short name are shown with their whole ones. */
  readonly lista = input<KidsCrianca[]>([]);
  /** Not read from `crianca`: lists write the result into that same object, and the card would not notice. */
  readonly retorno = input<KidsRetornoCheckin>();
  /** Shows the full name, for volunteers. */
  readonly nomeCompleto = input(false, { transform: booleanAttribute });
  readonly semIcones = input(false, { transform: booleanAttribute });
  /** An icon that only this list shows, with its text, after those that every list has. */
  readonly ultimoIcone = input<Icone>();
  /** The child's result was tapped. */
  readonly resultado = output<void>();

  protected readonly nome = computed(() =>
    this.nomeCompleto() ? this.crianca().nome : nomeNaLista(this.crianca(), this.lista()),
  );
  protected readonly icones = computed(() => {
    const crianca = this.crianca();
    const ultima = this.ultimoIcone();
    return this.semIcones() || this.retorno()
      ? []
      : [...ICONES.filter(({ campo }) => crianca[campo]), ...(ultima ? [ultima] : [])];
  });
}
