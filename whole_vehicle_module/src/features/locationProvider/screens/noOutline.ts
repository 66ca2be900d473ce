/** The cursor shows the focus of a text field, in place of the browser's outline. */
export const noOutline = { outlineStyle: 'solid', outlineWidth: 0 } as const;
