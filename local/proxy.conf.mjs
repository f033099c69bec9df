// The application's settings come from the local service, with its own addresses in them.
const servico = `http://localhost:${process.env.SERVICE_PORT ?? 4300}`;

export default { '/assets/configs/config.json': { target: servico, secure: false } };
