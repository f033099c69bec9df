const QUALIDADE = 0.6;
/**
 * Pixels. Longer pictures gain nothing, and a canvas that is too large stays blank on some phones. It is half of the 4000 that
 * phones take, as a JPEG can be read at half its size with far less work.
 */
const LADO_MAXIMO = 2000;
/** The format in which many phones keep their pictures, and which few browsers can draw. */
const DE_TELEFONE = /^image\/hei[cf]|\.hei[cf]$/i;

/**
 * A picture that a person chose, made small for sending: a JPEG, upright whichever way the camera was held.
 * If the device can't read the phone's own format or make the JPEG, the result is the file itself.
 */
export async function compactarImagem(arquivo: File): Promise<Blob> {
  const imagem = new Image();
  const carregada = new Promise((pronto, falhou) => Object.assign(imagem, { onload: pronto, onerror: falhou }));
  imagem.src = URL.createObjectURL(arquivo);
  try {
    await carregada; // not `decode()`, which reads it at its full size first
  } catch {
    if (arquivo.size && DE_TELEFONE.test(arquivo.type || arquivo.name)) {
      return arquivo;
    }
    throw new Error('Não é uma imagem.');
  } finally {
    URL.revokeObjectURL(imagem.src);
  }
  return (await redesenhar(imagem).catch(() => null)) ?? arquivo;
}

async function redesenhar(imagem: HTMLImageElement): Promise<Blob | null> {
  const escala = Math.min(1, LADO_MAXIMO / Math.max(imagem.naturalWidth, imagem.naturalHeight));
  const canvas = document.createElement('canvas');
  canvas.width = Math.round(imagem.naturalWidth * escala);
  canvas.height = Math.round(imagem.naturalHeight * escala);
  const tela = canvas.getContext('2d');
  if (!tela) {
    return null;
  }
  tela.fillStyle = 'white'; // a transparent picture would turn black
  tela.fillRect(0, 0, canvas.width, canvas.height);
  tela.drawImage(imagem, 0, 0, canvas.width, canvas.height);
  return new Promise((pronto) => canvas.toBlob(pronto, 'image/jpeg', QUALIDADE));
}

export function lerComoDataUrl(arquivo: Blob): Promise<string> {
  return new Promise((pronto, falhou) => {
    const leitor = new FileReader();
    leitor.onload = () => pronto(String(leitor.result));
    leitor.onerror = () => falhou(leitor.error);
    leitor.readAsDataURL(arquivo);
  });
}
