/**
 * The services load each overlay's code when they first show one. Doing it once beside the first screen lets a
 * browser tell of a lost connection: by then the code could no longer be fetched.
 */
export async function carregarDialogos(): Promise<void> {
  await Promise.allSettled([
    import('@ionic/angular/toast-controller'),
    import('@ionic/angular/loading-controller'),
    import('@ionic/angular/alert-controller'),
    import('@ionic/angular/action-sheet-controller'),
    import('@ionic/angular/modal-controller'),
  ]);
}
