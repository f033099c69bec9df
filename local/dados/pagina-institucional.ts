/** The page in which the church presents itself, as its staff wrote it: with styles and links of its own. */
export const paginaInstitucional = (arquivos: string) => `<!doctype html>
<html lang="pt-BR">
  <head>
    <title>Igreja Vereda Viva</title>
    <style>
      body { color: #3b2f1e; font: 16px/1.6 Georgia, serif; }
      header { padding: 64px 24px; background: #0f5c55; color: #fff; text-align: center; }
      header p { margin: 0; opacity: 0.9; }
      h1 { margin: 0 0 8px; font-size: 32px; line-height: 1.2; }
      nav { display: flex; flex-wrap: wrap; gap: 8px 24px; justify-content: center; padding: 16px; background: #f4b544; }
      a { color: inherit; font-weight: bold; }
      main { max-width: 640px; margin: 0 auto; padding: 8px 24px 48px; }
      img { width: 100%; border-radius: 12px; }
    </style>
  </head>
  <body>
    <header>
      <h1>Uma igreja para caminhar junto</h1>
      <p>Desde 1974 no coração da cidade</p>
    </header>
    <nav>
      <a href="#historia">História</a>
      <a href="#endereco">Onde estamos</a>
      <a href="https://veredaviva.example/visite">Planeje sua visita</a>
    </nav>
    <main>
      <img src="${arquivos}destaques/culto-de-domingo.jpg" alt="O templo ao entardecer" />
      <h2 id="historia">Nossa história</h2>
      <p>Tudo começou com sete famílias e uma garagem emprestada. Hoje somos três comunidades, que se reúnem todos os
      dias da semana para orar, aprender e servir o bairro.</p>
      <p>Acreditamos que ninguém caminha sozinho: por isso cada pessoa encontra aqui uma célula, um ministério e uma mesa
      posta.</p>
      <h2 id="endereco">Onde estamos</h2>
      <p>Rua das Acácias, 120, Centro<br />Secretaria: terça a sexta, das 9h às 17h</p>
      <p><a href="tel:+551131071974">(11) 3107-1974</a> · <a href="mailto:secretaria@veredaviva.example">Escreva para nós</a></p>
    </main>
  </body>
</html>`;
