import { map } from 'rxjs';
import { convertToNumberCurrency } from '@core/masks/valor';
import { ChamadaPG, OfertaPG, PerguntaRespostaPG } from '../encontros';
import { PequenosGruposService } from '../pequenosgrupos.service';
import { RESPOSTAS } from './data-selecionada/questionario';
import { Passo } from './passo';

export const SEM_OFERTA: OfertaPG = { codLcto: 0, valorOferta: 0, botaoExcluir: false };

/** The amount, rounded to whole cents as the field shows it. */
const reais = (valor: unknown) => Number(convertToNumberCurrency(valor as string | number | null).toFixed(2));

/**
 * The steps in which a meeting is reported. The screen finds each by the place of its slide, so only the last one may be
 * missing in some groups.
 */
export const passosDoRelatorio = (service: PequenosGruposService, codPG: number, dataEncontro: string) => ({
  chamada: new Passo<ChamadaPG>({
    titulo: 'Relatório de Presenças',
    chave: ({ codPessoa }) => codPessoa,
    campos: ['presenca', 'faltaJustificada'],
    ler: () => service.obterListaChamadaPg(codPG, dataEncontro),
    gravar: (chamada) => service.salvarPresencaPG(dataEncontro, chamada),
    sucesso: 'Chamada registrada com sucesso.',
    falha: 'Erro ao registrar presença.',
    deVolta: 'As presenças que não foram salvas estão de volta. Conclua o relatório para enviá-las.',
  }),
  respostas: new Passo<PerguntaRespostaPG>({
    titulo: 'Questionário',
    chave: ({ codQuestionario, codPergunta }) => `${codQuestionario} ${codPergunta}`,
    campos: [...RESPOSTAS.values()].map(({ campo }) => campo),
    ler: () => service.obterPerguntaRespostaPG(dataEncontro, codPG),
    gravar: (respostas) => service.salvarRespostasPG(codPG, dataEncontro, respostas),
    sucesso: 'Questionário registrado com sucesso.',
    falha: 'Erro ao registrar respostas do questionário.',
    deVolta: 'As respostas do questionário que não foram salvas estão de volta. Conclua o relatório para enviá-las.',
  }),
  /** One row, with the text of the field. */
  oferta: new Passo<OfertaPG>({
    titulo: 'Ofertas',
    chave: () => '',
    campos: ['valorOferta'],
    valor: reais,
    ler: () => service.obterOfertaPG(codPG, dataEncontro).pipe(map((oferta) => [oferta ?? SEM_OFERTA])),
    gravar: ([{ valorOferta }]) => service.salvarOfertaPG(codPG, dataEncontro, reais(valorOferta)),
    falha: 'Erro ao registrar oferta.',
    deVolta: 'A oferta que não foi salva está de volta. Conclua o relatório para enviá-la.',
  }),
});

export type PassosDoRelatorio = ReturnType<typeof passosDoRelatorio>;
export type PassoDoRelatorio = PassosDoRelatorio[keyof PassosDoRelatorio];
