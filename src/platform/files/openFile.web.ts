export { shareFile as openFile } from './shareFile';
