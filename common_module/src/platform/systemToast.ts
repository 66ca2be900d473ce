/** Whether the system showed the text itself. Only Android has toasts of its own. */
export const systemToast = (_text: string, _durationMs: number) => false;
