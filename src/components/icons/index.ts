export * from './drawnIcons';
export * from './markIcons';
export * from './pictureIcons';
