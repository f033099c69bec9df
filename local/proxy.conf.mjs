// The application's settings come from the local service, with its own addresses in them.
export default { '/assets/configs/config.json': { target: process.env.SERVICO_LOCAL, secure: false } };
