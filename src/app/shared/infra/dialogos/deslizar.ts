import { type AnimationBuilder, createAnimation } from '@ionic/core/components';

/**
 * How a sheet or a modal slides away: in so many milliseconds, and how far. What was chosen begins only when it has gone, and
 * Ionic's own way takes half a second, most of it out of sight. A modal that went even sooner would end the pause of the main
 * button behind it (`pausa-apos-modal`) before an impatient thumb has tapped again.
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
