export { type FileRequest, FileService, IFileType } from './FileService';
export { TrackPlayerInstance } from './TrackPlayerInstance';
