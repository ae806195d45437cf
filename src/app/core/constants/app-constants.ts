/** Every table by name. What belongs to the first download imports its tables on their own. */
export * as APP_CONSTANTS from './tables';
