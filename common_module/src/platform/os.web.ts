/** The browser plays one of the two phones: `?os=ios`, else Android. */
export const isIOS =
  typeof location !== 'undefined' && new URLSearchParams(location.search).get('os') === 'ios';
