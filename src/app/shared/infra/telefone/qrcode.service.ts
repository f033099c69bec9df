import { inject, Injectable } from '@angular/core';
import { Capacitor } from '@capacitor/core';
import { catchError, from, map, Observable, of } from 'rxjs';
import { ToastService } from '@app/shared/infra/dialogos/toast.service';

export interface CodigoLido {
  texto: string;
  cancelado: boolean;
}

const CANCELADA = 'OS-PLUG-BARC-0006';
const SEM_CAMERA = 'OS-PLUG-BARC-0007';

/** Why a reading has given no person's code: it was cancelled, or this is a code of something else. */
export const porQueNaoLeu = (texto: string) =>
  ['', '0'].includes(texto.trim())
    ? 'Leitura cancelada...'
    : 'Não reconhecemos este código. Leia o da carteirinha ou da etiqueta.';

/** The phone's scanner for QR codes and barcodes. */
@Injectable({ providedIn: 'root' })
export class QrCodeService {
  private readonly toast = inject(ToastService);

  /** The text read; empty when the reading was cancelled or failed. */
  ler(): Observable<string> {
    return from(this.lerCodigo()).pipe(
      map(({ texto }) => texto),
      catchError(() => of('')),
    );
  }

  /** The text read; when there is none, the person is told why. */
  async lerComAviso(): Promise<string> {
    try {
      const { texto, cancelado } = await this.lerCodigo();
      if (cancelado) {
        void this.toast.showNotificationMessage('Leitura cancelada.');
      }
      return texto;
    } catch (erro) {
      void this.toast.error(`Erro ao fazer leitura QRCode - ${erro instanceof Error ? erro.message : erro}`);
      return '';
    }
  }

  /** Fails where the scanner fails, or where there is none; whoever has refused it the camera is told how to allow it. */
  async lerCodigo(): Promise<CodigoLido> {
    if (!Capacitor.isNativePlatform()) {
      throw new Error('Este aparelho não tem leitor de códigos.');
    }
    const scanner = await import('@capacitor/barcode-scanner');
    try {
      const { ScanResult } = await scanner.CapacitorBarcodeScanner.scanBarcode({
        hint: scanner.CapacitorBarcodeScannerTypeHint.ALL,
        scanInstructions: 'Por favor, posicione o QRCode para leitura',
        cameraDirection: scanner.CapacitorBarcodeScannerCameraDirection.BACK,
        scanOrientation: scanner.CapacitorBarcodeScannerScanOrientation.PORTRAIT,
      });
      return { texto: ScanResult, cancelado: false };
    } catch (erro) {
      const { code } = erro as { code?: string };
      if (code === CANCELADA) {
        return { texto: '', cancelado: true };
      }
      if (code === SEM_CAMERA) {
        void this.toast.error('Para ler códigos, permita o uso da câmera nos ajustes do aparelho.');
        return { texto: '', cancelado: false };
      }
      throw erro;
    }
  }
}
