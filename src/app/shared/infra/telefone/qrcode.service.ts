import { Injectable } from '@angular/core';
import { Capacitor } from '@capacitor/core';
import { catchError, from, map, Observable, of } from 'rxjs';

export interface Leitura {
  texto: string;
  cancelado: boolean;
}

const CANCELADA = 'OS-PLUG-BARC-0006';

/** The phone's scanner for QR codes and barcodes. */
@Injectable({ providedIn: 'root' })
export class QrCodeService {
  /** The text read; empty when the reading was cancelled or failed. */
  ler(): Observable<string> {
    return from(this.lerCodigo()).pipe(
      map(({ texto }) => texto),
      catchError(() => of('')),
    );
  }

  /** Fails where the scanner fails, or where there is none. */
  async lerCodigo(): Promise<Leitura> {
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
      if ((erro as { code?: string }).code === CANCELADA) {
        return { texto: '', cancelado: true };
      }
      throw erro;
    }
  }
}
