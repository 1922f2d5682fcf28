/** Where the backend runs during development, and where its records lie. */
export const developmentPort = Number(process.env.PELORA_BACKEND_PORT) || 4600;
export const developmentFile = '.local/backend.db';
