// The server's codes for its explanations: first a popup's `popup_type`, then its `item_type`s.

export const SERVICE_POPUP = {
  ST_PE_POPUP: 'st_pe',
  SERVICE_TYPE_TITLE: 'st_pe_title',
  SERVICE_TYPE_CONTENT: 'st_pe_content',
  SERVICE_DIMENSION_TITLE: 'st_pe_vt_vd_title',
  SERVICE_TYPE_SIZE_TEXT: 'st_pe_size_text',
  SERVICE_TYPE_WEIGHT_TEXT: 'st_pe_weight_text',
} as const;

/**
 * The popup's own code ends in `pop`, not `popup`, so values can't be derived from their keys.
 */
export const SAVER_POPUP = {
  ST_SBE_POPUP: 'st_sbe_pop',
  ST_SBE_TITLE: 'st_sbe_title',
  ST_SBE_CONTENT: 'st_sbe_content',
  ST_SBE_SUBTITLE: 'st_sbe_subtitle',
  ST_SBE_LINK: 'st_sbe_link',
} as const;

/**
 * Here the popup's code is no prefix of its items: they begin with `vt_fd_`, not `vt_fd_s1`.
 */
export const FULL_DAY_POPUP_STEP_1 = {
  FULL_DAY_STEP_1: 'vt_fd_s1',
  FULL_DAY_TITLE: 'vt_fd_title',
  FULL_DAY_SUB_TITLE: 'vt_fd_subtitle',
  FULL_DAY_CONTENT: 'vt_fd_content',
  FULL_DAY_CONTENT_LONG: 'vt_fd_content_long',
  FULL_DAY_CONTENT_SMALL: 'vt_fd_content_small',
} as const;

/**
 * Each item is the popup's code with a suffix: `vt_or_pe` and `_title`.
 */
export const OPTIMIZE_ROUTE_POPUP = {
  OR: 'vt_or_pe',
  OR_TITLE: 'vt_or_pe_title',
  OR_CONTENT: 'vt_or_pe_content',
  OR_CONTENT_SMALL: 'vt_or_pe_content_small',
} as const;

export const RETURN_DISCOUNT_POPUP = {
  RT: 'vt_rt_pe',
  RT_TITLE: 'vt_rt_pe_title',
  RT_CONTENT: 'vt_rt_pe_content',
  RT_CONTENT_SMALL: 'vt_rt_pe_content_small',
} as const;

/**
 * The bare suffixes of the two groups above. Joined to a popup's code by an underscore they give
 * its items: `vt_rt_pe` and `content_small` make `vt_rt_pe_content_small`.
 */
export const ITEM_POPUP_TYPE_WITHOUT_PREFIX = {
  TITLE: 'title',
  CONTENT: 'content',
  CONTENT_SMALL: 'content_small',
} as const;
