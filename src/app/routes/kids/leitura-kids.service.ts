import { inject, Injectable } from '@angular/core';
import { defer, EMPTY, finalize, mergeMap, Observable, of } from 'rxjs';
import { convertToNumber } from '@core/masks/valor';
import { ToastService } from '@app/shared/infra/dialogos/toast.service';
import { porQueNaoLeu, QrCodeService } from '@app/shared/infra/telefone/qrcode.service';

/** Reads the QR codes of the kids' area. A code that is of no use gives a notice, and subscribers hear nothing. */
@Injectable({ providedIn: 'root' })
export class LeituraKidsService {
  private readonly leitor = inject(QrCodeService);
  private readonly toast = inject(ToastService);
  private lendo = false;

  /** The code on the card or label of a guardian or a child. */
  lerPessoa(): Observable<number> {
    return this.ler(convertToNumber);
  }

  /** The text of the printer's QR code, unchanged. */
  lerImpressora(): Observable<string> {
    return this.ler((texto) => (texto === '0' ? undefined : texto || undefined));
  }

  /** Ignores a second tap while the scanner is opening. */
  private ler<T>(entender: (texto: string) => T | undefined): Observable<T> {
    return defer(() => {
      if (this.lendo) {
        return EMPTY;
      }
      this.lendo = true;
      return this.leitor.ler().pipe(finalize(() => (this.lendo = false)));
    }).pipe(
      mergeMap((texto) => {
        const lido = entender(texto);
        if (lido === undefined) {
          void this.toast.showNotificationMessage(porQueNaoLeu(texto));
          return EMPTY;
        }
        return of(lido);
      }),
    );
  }
}
