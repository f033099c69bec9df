// Reads documents beside the page; bundled under a name of its own, so it always fits the reader's version.
import 'pdfjs-dist/legacy/build/pdf.worker.mjs';
