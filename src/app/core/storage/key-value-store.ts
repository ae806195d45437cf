export interface KeyValueStore {
  get(key: string): Promise<unknown>;
  set(key: string, value: unknown): Promise<void>;
  remove(key: string): Promise<void>;
  keys(): Promise<string[]>;
  /** Removes all records but those whose keys are spared. */
  clear(isSpared: (key: string) => boolean): Promise<void>;
}
