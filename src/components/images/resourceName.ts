/** Android's resource names know neither capitals nor "/" nor "-". */
export const resourceName = (name: string, isIOS: boolean) =>
  isIOS ? name : name.replace(/[/-]/g, '_').toLowerCase();
