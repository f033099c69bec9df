import { inject, Injectable } from '@angular/core';
import { eyeOutline, openOutline } from 'ionicons/icons';
import { Observable } from 'rxjs';
import { DialogoService } from '@app/shared/infra/dialogos/dialogo.service';
import { LinkNavigationService } from './link-navigation.service';
import { ehPdf, UploadService } from './upload.service';

/** Opens something; false when the browser has refused. */
type Abrir = () => boolean | Promise<boolean>;

/** Offers to open a file that the service keeps, in the application or in the browser. */
@Injectable({ providedIn: 'root' })
export class AcoesDoArquivoService {
  private readonly dialogo = inject(DialogoService);
  private readonly link = inject(LinkNavigationService);
  private readonly upload = inject(UploadService);

  /** `arquivo` is a path or a whole address. A tap opens it once `liberacao$`, subscribed anew each time, emits. */
  mostrar(arquivo: string | null | undefined, liberacao$?: Observable<unknown>): void {
    const url = this.upload.getUrlAssets(arquivo) ?? '';
    const aoTocar = (abrir: Abrir) => () => {
      if (url && liberacao$) {
        liberacao$.subscribe(() => void this.abrirDepois(abrir));
      } else if (url) {
        void abrir();
      }
    };
    void this.dialogo.acoes('Ações', [
      {
        texto: 'Ver Arquivo',
        icone: eyeOutline,
        noToque: !ehPdf(url),
        acao: aoTocar(() => this.upload.openPdf(url)),
      },
      { texto: 'Abrir no navegador', icone: openOutline, noToque: true, acao: aoTocar(() => this.link.open(url)) },
    ]);
  }

  /** Some browsers open a window only during a tap, and that is over by now: a sheet then asks for another one. */
  private async abrirDepois(abrir: Abrir): Promise<void> {
    if (!(await abrir())) {
      const acao = { texto: 'Abrir', icone: openOutline, noToque: true, acao: () => void abrir() };
      void this.dialogo.acoes('O arquivo está pronto.', [acao]);
    }
  }
}
