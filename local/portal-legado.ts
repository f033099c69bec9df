/**
 * The church's legacy portal: one page for all its addresses. It lists what the application's frame sends and has a
 * button for each thing that the portal may ask for.
 */
export const paginaDoPortalLegado = /* html */ `<!doctype html>
<html lang="pt-BR">
  <meta charset="utf-8" />
  <meta name="viewport" content="width=device-width" />
  <title>Portal da igreja</title>
  <style>
    body { max-width: 640px; margin: 0 auto; padding: 24px 16px; background: #f4f1ea; color: #33302a; font: 16px/1.5 system-ui, sans-serif; }
    h1 { margin: 0; font-size: 1.4rem; }
    h2 { margin: 28px 0 8px; font-size: 1rem; }
    button { margin: 0 6px 8px 0; padding: 10px 14px; border: 1px solid #b9b1a0; border-radius: 6px; background: #fff; font: inherit; }
    li { overflow-wrap: anywhere; font: 13px/1.5 monospace; }
  </style>
  <small>Portal da igreja</small>
  <h1></h1>
  <p>Esta página é do portal antigo: ela aparece onde o aplicativo ainda não tem uma tela.</p>
  <h2>Pedir ao aplicativo</h2>
  <div></div>
  <h2>Recebido do aplicativo</h2>
  <ol></ol>
  <script>
    const pedidos = {
      'Ver o boletim': { viewFile: location.origin + '/arquivos/documentos/boletim.pdf' },
      'Abrir o site': { openInAppBrowserUrl: location.origin + '/la-fora/www.veredaviva.example/' },
      'Ir para a agenda': { navigateTo: '/igrejasagenda' },
      'Ler um código': { qrcode: true },
      'Sair': { logout: true },
    };
    window.pedir = (pedido) => parent.postMessage({ orv: true, ...pedido }, '*');
    window.recebidas = [];
    const mostrarPagina = () => (document.querySelector('h1').textContent = location.hash.slice(2).split('?')[0]);
    mostrarPagina();
    addEventListener('hashchange', mostrarPagina);
    addEventListener('message', ({ data }) => {
      recebidas.push(data);
      document.querySelector('ol').appendChild(document.createElement('li')).textContent = JSON.stringify(data);
    });
    for (const [texto, pedido] of Object.entries(pedidos)) {
      const botao = document.querySelector('div').appendChild(document.createElement('button'));
      botao.textContent = texto;
      botao.onclick = () => pedir(pedido);
    }
  </script>
</html>`;
