export { FileMultiPicker, type FileMultiPickerProps } from './FileMultiPicker';
export { getFileName, getFilePath, getFileType, getFileUniqueKey, showFileName } from './pickedFile';
export { onPressFile, onPressImage, type SetFiles, setFilesHandle } from './picking';
export { transliterate } from './transliterate';
