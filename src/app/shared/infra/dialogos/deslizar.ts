import { type AnimationBuilder, createAnimation } from '@ionic/core/components';

/**
 * How a sheet or a modal slides away: by `caminho`, in `duracao` milliseconds. What was chosen begins only when it has gone,
 * and Ionic's own way takes half a second.
 *
 * A modal takes 300 ms, not less: once it has gone, the main button behind it ignores taps for another half second
 * (`pausa-apos-modal` in `src/theme/botoes.scss`), and the second tap of an impatient thumb has to fall into that.
 */
export const deslizar =
  (duracao: number, caminho: string): AnimationBuilder =>
  (janela: HTMLElement) => {
    const parte = (nome: string) => createAnimation().addElement((janela.shadowRoot ?? janela).querySelectorAll(nome));
    return createAnimation()
      .duration(duracao)
      .easing('ease')
      .addAnimation([
        parte('ion-backdrop').fromTo('opacity', 'var(--backdrop-opacity)', 0),
        parte('.ion-overlay-wrapper').fromTo('transform', 'none', `translateY(${caminho})`),
      ]);
  };
