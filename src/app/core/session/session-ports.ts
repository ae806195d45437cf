/** What the session needs of the start-up code; the application's composition provides both. */
export abstract class Reboot {
  abstract restart(preparation: Promise<unknown>): void;
}

export abstract class SessionTimers {
  abstract clearTimers(): void;
}
