import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { map } from 'rxjs';
import { registroComNumeros } from '@core/requests/respostas';
import { consulta } from '@app/shared/infra/requisicoes/requisicoes';

/** Something that the church's library lends. */
export interface ItemAcervo {
  codigo: number;
  titulo: string;
  autor?: string | null;
  urlFoto?: string | null;
  usuarioReservouEsteLivro: boolean;
  emprestadoParaUsuario: boolean;
  existeReservaDisponivel: boolean;
  qtdeReservas: number;
}

export interface InfoLivro {
  titulo: string;
  urlFoto?: string | null;
  /** HTML */
  descricao?: string | null;
  podeSerReservado: boolean;
  existeReservaParaEsteUsuario: boolean;
  emprestadoParaUsuario: boolean;
  /** Lent, to whomever. */
  emprestado?: boolean;
  qtdeReserva: number;
  dataDevolucao?: string | null;
}

@Injectable({ providedIn: 'root' })
export class BibliotecaReservaService {
  private readonly http = inject(HttpClient);

  obterInfoLivro(codBibliotecaAcervo: number) {
    return this.http
      .get<InfoLivro | null>(consulta('/ObterInfoLivro', { codBibliotecaAcervo }))
      .pipe(map(registroComNumeros('qtdeReserva')));
  }

  /** Reads one copy of a book. No screen calls this. */
  obterInfoExemplar(codBibliotecaAcervoExemplar: number) {
    return this.http.get(consulta('/ObterInfoExemplar', { codBibliotecaAcervoExemplar }));
  }

  reservar(CodBibliotecaAcervo: number, codPessoa: number) {
    const reserva = { CodPessoa: codPessoa, CodBibliotecaAcervo, Situacao: 'R', CodUsuarioReserva: codPessoa };
    return this.http.post('/Reservar', reserva, { responseType: 'text' });
  }

  cancelarReserva(CodAcervo: number) {
    return this.http.post('/CancelarReserva', { CodAcervo }, { responseType: 'text' });
  }
}
