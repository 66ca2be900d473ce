import deployment from 'deployment-settings';

/** Each brand's customer web app. */
export const { webApps } = deployment;

export const withoutScheme = (address: string) => address.replace(/^https?:\/\//, '');
