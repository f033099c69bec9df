/**
 * Loads the scripts of all toasts and dialogs ahead. Otherwise they would be loaded when the first one is shown, and a
 * message about a lost connection could then not be shown at all.
 */
export async function carregarDialogos(): Promise<void> {
  await Promise.allSettled([
    import('@ionic/angular/toast-controller'),
    import('@ionic/angular/loading-controller'),
    import('@ionic/angular/alert-controller'),
    import('@ionic/angular/action-sheet-controller'),
    import('@ionic/angular/modal-controller'),
    import('@app/shared/components/inputs/seletor-de-data.component'),
  ]);
}
