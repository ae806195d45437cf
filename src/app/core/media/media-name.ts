/** The file's name, by which events tell one picture or video from another. */
export const mediaName = (path?: string | null): string => path?.split('/').at(-1) ?? '';
