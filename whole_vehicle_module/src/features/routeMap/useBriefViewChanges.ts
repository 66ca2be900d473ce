import { isIOS } from '@common/platform/os';
import { useEffect, useState } from 'react';

/** On Android a marker's picture is taken again only until its image has been loaded. */
export const useBriefViewChanges = () => {
  const [isNew, setNew] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setNew(false), 1000);
    return () => clearTimeout(timer);
  }, []);
  return isIOS || isNew;
};
