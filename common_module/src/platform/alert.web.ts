/**
 * The browser's box has no title, so it becomes the first line.
 */
export const systemAlert = (title: string, message: string) => alert(`${title}\n\n${message}`);
