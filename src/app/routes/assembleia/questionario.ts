import { NumeroResposta } from './entidades/numero-resposta';
import { AssembleiaQuestionario, AssembleiaResposta } from './assembleia.service';

export interface Alternativa {
  numero: number;
  texto: string;
}

/** A question as the person sees it. */
export interface Questao {
  codigo: number;
  descricao: string;
  alternativas: Alternativa[];
  /** No vote is possible: the person has voted already, or the church has closed the question. */
  travada: boolean;
  /** The numbers of the alternatives that are ticked. */
  marcadas: number[];
}

export function montarQuestoes(
  questionario: AssembleiaQuestionario[] | null,
  respostas: AssembleiaResposta[] | null,
): Questao[] {
  return (questionario ?? []).map((questao) => {
    const { codigo, descricao } = questao;
    // The service writes codes as numbers or as text.
    const resposta = respostas?.find((outra) => Number(outra.codAssembleiaQuestionario) === Number(codigo));
    const alternativas = [
      { numero: NumeroResposta.Resposta1, texto: questao.alternativa01, marcada: questao.resposta01 },
      { numero: NumeroResposta.Resposta2, texto: questao.alternativa02, marcada: questao.resposta02 },
      { numero: NumeroResposta.Resposta3, texto: questao.alternativa03, marcada: questao.resposta03 },
      { numero: NumeroResposta.Resposta4, texto: questao.alternativa04, marcada: questao.resposta04 },
      { numero: NumeroResposta.Resposta5, texto: questao.alternativa05, marcada: questao.resposta05 },
    ];
    return {
      codigo,
      descricao: ajustarIframe(descricao),
      alternativas: alternativas.flatMap(({ numero, texto }) => (texto ? [{ numero, texto }] : [])),
      travada: !!resposta || questao.desabilitar === true,
      marcadas: resposta
        ? [Number(resposta.resposta)]
        : alternativas.filter(({ marcada }) => marcada === true).map(({ numero }) => numero),
    };
  });
}

/** Makes the first video player in a text as wide as the screen. */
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
