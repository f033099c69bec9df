import { inject, Injectable } from '@angular/core';
import { eyeOutline, openOutline } from 'ionicons/icons';
import { Observable, of } from 'rxjs';
import { DialogoService } from '@app/shared/infra/dialogos/dialogo.service';
import { LinkNavigationService } from './link-navigation.service';
import { UploadService } from './upload.service';

/** Offers to open a file that the service keeps, in the application or in the browser. */
@Injectable({ providedIn: 'root' })
export class AcoesDoArquivoService {
  private readonly dialogo = inject(DialogoService);
  private readonly link = inject(LinkNavigationService);
  private readonly upload = inject(UploadService);

  /** `arquivo` is a path or a whole address. A tap opens it once `liberacao$`, subscribed anew each time, emits. */
  mostrar(arquivo: string | null | undefined, liberacao$: Observable<unknown> = of(true)): void {
    const url = this.upload.getUrlAssets(arquivo);
    const abrir = (como: (url: string) => unknown) => () => void (url && liberacao$.subscribe(() => como(url)));
    void this.dialogo.acoes('Ações', [
      { texto: 'Ver Arquivo', icone: eyeOutline, acao: abrir((url) => this.upload.openPdf(url)) },
      { texto: 'Abrir no navegador', icone: openOutline, acao: abrir((url) => this.link.open(url)) },
    ]);
  }
}
