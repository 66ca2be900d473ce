const NAMES: Record<string, string | undefined> = {
  vn: 'Vietnam',
  id: 'Indonesia',
  th: 'Thailand',
  ph: 'Philippines',
};

/** The English name of a home market. */
export const getCountryName = (code?: string | null) => NAMES[code?.toLowerCase() ?? ''];
