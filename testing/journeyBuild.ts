/** Stands in the scripts built for the journeys where the address of each journey's own backend belongs. */
export const BACKEND_PLACEHOLDER = 'http://journey-backend.invalid';

/** The build that the journeys open. */
export const journeyBuild = process.env.PELORA_JOURNEY_BUILD || 'dist/journeys';
