// The worker in which the library reads documents. It is bundled with the application, so that its version always fits
// the reader's.
import 'pdfjs-dist/legacy/build/pdf.worker.mjs';
