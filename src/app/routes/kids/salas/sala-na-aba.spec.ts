import { KidsSala } from '../entidades/kids-sala';
import { SituacaoSalaKids } from '../entidades/situacao-sala-kids';
import { TipoListaSala } from '../entidades/tipo-lista-sala';
import { acoesDaSala, situacaoDaSala } from './sala-na-aba';

const { Aberto, Fechado, NaoAbertoCheckin } = SituacaoSalaKids;
const { Passadas, Disponiveis, Futuras } = TipoListaSala;
const ENTRAR = ['Ler etiqueta Criança (checkin)', 'Ver crianças'];

it.each<[aba: number, situacao: number, quem: string, cancelada: boolean, texto: string | undefined, acoes: string[]]>([
  [Disponiveis, NaoAbertoCheckin, 'vazia', false, undefined, ['Abrir Sala ']],
  [Disponiveis, NaoAbertoCheckin, 'vazia', true, 'Data cancelada', []],
  [Disponiveis, Aberto, 'com crianças', false, 'Aberto', ENTRAR],
  [Disponiveis, Aberto, 'com crianças', true, 'Aberto', ENTRAR],
  [Disponiveis, Aberto, 'vazia', false, 'Aberto', [ENTRAR[0], 'Fechar Sala', ENTRAR[1]]],
  [Disponiveis, Fechado, 'vazia', true, 'Encerrado', ['Ver sala']],
  [Passadas, NaoAbertoCheckin, 'vazia', false, 'Não foi aberto o check-in', []],
  [Passadas, NaoAbertoCheckin, 'vazia', true, 'Data cancelada', []],
  [Passadas, Aberto, 'com crianças', false, 'Aberto', [ENTRAR[1]]],
  [Passadas, Aberto, 'vazia', true, 'Aberto', [ENTRAR[1], 'Fechar sala']],
  [Passadas, Fechado, 'vazia', false, 'Encerrado', ['Ver sala']],
  [Futuras, NaoAbertoCheckin, 'vazia', false, undefined, []],
  [Futuras, NaoAbertoCheckin, 'vazia', true, 'Data cancelada', []],
  [Futuras, Aberto, 'vazia', false, 'Aberto', []],
])('tab %i, situation %i, %s, cancelled: %s', (aba, situacao, quem, cancelada, texto, acoes) => {
  const sala: KidsSala = {
    codKids: 1,
    descKids: 'Jardim',
    data: '2026-03-01T00:00:00',
    horaInicial: '09:30',
    situacao,
    dataExcecao: cancelada ? '2026-03-01T00:00:00' : null,
    quantidadeCheckin: 3,
    quantidadeCheckout: quem === 'vazia' ? 3 : 2,
  };
  expect(situacaoDaSala(sala, aba)?.texto).toBe(texto);
  expect(acoesDaSala(sala, aba).map((acao) => acao.texto)).toEqual(acoes);
});
