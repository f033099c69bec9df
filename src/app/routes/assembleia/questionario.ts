import { NumeroResposta } from '@app/shared/entidades/assembleia/numero-resposta';
import { AssembleiaQuestionario, AssembleiaResposta } from './assembleia.service';

/** A question as the person sees it; once it is answered it stays locked. */
export interface Questao {
  codigo: number;
  descricao: string;
  alternativas: { numero: number; texto: string }[];
  respondida: boolean;
  /** The alternative that was chosen, if it is known. */
  resposta?: number;
}

export function montarQuestoes(
  questionario: AssembleiaQuestionario[] | null,
  respostas: AssembleiaResposta[] | null,
): Questao[] {
  return (questionario ?? []).map((questao) => {
    const { codigo, descricao } = questao;
    // The service writes codes as numbers or as text.
    const resposta = respostas?.find((outra) => Number(outra.codAssembleiaQuestionario) === Number(codigo));
    const textos = {
      [NumeroResposta.Resposta1]: questao.alternativa01,
      [NumeroResposta.Resposta2]: questao.alternativa02,
      [NumeroResposta.Resposta3]: questao.alternativa03,
      [NumeroResposta.Resposta4]: questao.alternativa04,
      [NumeroResposta.Resposta5]: questao.alternativa05,
    };
    return {
      codigo,
      descricao: ajustarIframe(descricao),
      alternativas: Object.entries(textos).flatMap(([numero, texto]) =>
        texto ? [{ numero: Number(numero), texto }] : [],
      ),
      respondida: !!resposta,
      resposta: resposta && Number(resposta.resposta),
    };
  });
}

/** The first player in a text gets the width of the screen. */
export function ajustarIframe(html: string): string {
  const { body } = new DOMParser().parseFromString(html ?? '', 'text/html');
  const quadro = body.querySelector('iframe');
  if (!quadro) {
    return html;
  }
  quadro.style.width = '100%';
  quadro.style.height = '250px';
  return body.innerHTML;
}
