/**
 * Keeps the browser from scrolling a list of choices by the arrow keys. Ionic moves the choice by them and shows it; scrolled
 * once more, it would soon be out of sight.
 */
export function prenderSetas(): void {
  // On the window, after Ionic: the first key leads from the question to its choices.
  window.addEventListener('keydown', (tecla) => {
    if (/^Arrow(Up|Down)$/.test(tecla.key) && document.activeElement?.matches('[role=radio]')) {
      tecla.preventDefault();
    }
  });
}
