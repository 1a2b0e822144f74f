import axios, { isCancel } from 'axios';
import { fileCache } from '@/platform/files/fileCache';
import type { CachedFile } from '@/platform/files/fileCache.types';
import { ConfigService } from '@/services/ConfigService';
import RxGraphAPI from '../graphql/RxGraphAPI';
import { UNAUTHORISED } from '../graphql/requestErrors';
import { PATIENT_LIMIT_MS } from '../http/createHttpClient';
import { toHttpFailure } from '../http/httpFailure';
import { Reauthorization } from '../pipeline';
import { TrackPlayerInstance } from './TrackPlayerInstance';

export enum IFileType {
  /** A recording of a call or a voice message. */
  callRecord = 'callRecord',
  melody = 'melody',
  /** An attachment of a support request. */
  file = 'file',
}

export interface FileRequest {
  /** Of an attachment: its name with the extension. */
  fileId: string | number;
  fileType: IFileType;
  productId?: string;
  /** Of attachments alone; the other addresses are known. */
  url?: string;
}

interface Answer {
  status: number;
  content: ArrayBuffer;
  type: string;
}

interface Download {
  signal: AbortSignal;
  callOff: () => void;
  ended: Promise<null | undefined>;
}

const SOUND_TYPE = 'audio/mpeg';

const getFullFileName = ({ fileId, fileType }: FileRequest) => {
  const name = fileType === IFileType.file ? String(fileId) : `${fileId}.mp3`;
  // A name with a folder in it would be written over somebody else's file.
  if (/[/\\]/.test(name) || ['', '.', '..'].includes(String(fileId))) {
    throw new Error(`Not a file name: ${fileId}`);
  }
  return name;
};

const hashOf = (text: string) => {
  let hash = 0;
  for (const character of text) hash = (Math.imul(hash, 31) + (character.codePointAt(0) ?? 0)) | 0;
  return (hash >>> 0).toString(36);
};

/** Many attachments are called "image.jpg", so each address has a folder of its own. */
const getFilePath = ({ productId, fileType, url = '' }: FileRequest) =>
  `product-${productId}/${fileType}${fileType === IFileType.file ? `/${hashOf(url)}` : ''}`;

const getRecordParams = (field: string, fileId: string | number, productId?: string) => ({
  [field]: String(fileId),
  product_id: String(productId),
});

const getFetchOptions = ({ fileId, fileType, productId, url = '' }: FileRequest) => {
  const { GRAPHQL_URL, CALL_RECORD_DOWNLOAD_URL, MELODY_DOWNLOAD_URL } = ConfigService.getEnvConfig();
  const bySound = {
    [IFileType.callRecord]: { url: CALL_RECORD_DOWNLOAD_URL, field: 'record_id' },
    [IFileType.melody]: { url: MELODY_DOWNLOAD_URL, field: 'melody_id' },
  };
  const sound = fileType === IFileType.file ? undefined : bySound[fileType];
  // An attachment may lie anywhere, but the sign-in goes to our own server alone.
  const isOurs = sound !== undefined || url.startsWith(`${GRAPHQL_URL}/`);
  return {
    method: 'POST',
    url: sound?.url ?? url,
    headers: {
      ...(isOurs && RxGraphAPI.authParams.headers),
      'Content-Type': 'application/x-www-form-urlencoded',
    },
    data: sound && new URLSearchParams(getRecordParams(sound.field, fileId, productId)).toString(),
  };
};

/** Fetches files of the server and keeps them for the next time. It tells nobody of a failure but its caller. */
class FileServiceSingleton {
  /** By the place where each file will be kept. */
  private readonly running = new Map<string, Download>();

  /** Nothing when the download was called off. */
  getFile = async (request: FileRequest): Promise<CachedFile | undefined> => {
    const kept = await this.getCacheFile(request);
    if (kept) return kept;
    await this.downloadFile(request);
    return this.getCacheFile(request);
  };

  removeFile = async (request: FileRequest) =>
    fileCache.remove(getFilePath(request), getFullFileName(request));

  getIsFileExist = async (request: FileRequest) => Boolean(await this.getCacheFile(request));

  getCacheFile = async (request: FileRequest) =>
    fileCache.find(getFilePath(request), getFullFileName(request));

  /** Null when somebody has called it off; an error status fails it. A file that is on its way already is awaited. */
  downloadFile = async (request: FileRequest): Promise<null | undefined> => {
    const place = `${getFilePath(request)}/${getFullFileName(request)}`;
    const running = this.running.get(place);
    if (running && !running.signal.aborted) return running.ended;

    const download = this.begin(request);
    this.running.set(place, download);
    try {
      return await download.ended;
    } finally {
      if (this.running.get(place) === download) this.running.delete(place);
    }
  };

  /** The files of whoever signs off stay on no device, also those still on their way. */
  clear = async () => {
    for (const { callOff } of this.running.values()) callOff();
    TrackPlayerInstance.trackRequests.clear();
    await fileCache.clear();
  };

  getFullFileName = getFullFileName;
  getFilePath = getFilePath;
  getRecordParams = getRecordParams;
  getFetchOptions = getFetchOptions;

  private begin(request: FileRequest): Download {
    const controller = new AbortController();
    const { signal } = controller;
    const callOff = () => controller.abort();
    if (request.fileType !== IFileType.file) {
      const id = String(request.fileId);
      TrackPlayerInstance.clearTrackRequest(id);
      TrackPlayerInstance.trackRequests.set(id, { cancel: callOff });
    }
    return { signal, callOff, ended: this.keep(request, signal) };
  }

  private async keep(request: FileRequest, signal: AbortSignal) {
    try {
      const answer = await this.fetch(request, signal);
      if (answer.status >= 400) throw new Error(String(answer.status));
      if (signal.aborted) return null;
      await fileCache.save(getFilePath(request), getFullFileName(request), answer.content, answer.type);
    } catch (error) {
      if (isCancel(error)) return null;
      throw error;
    }
  }

  private async fetch(request: FileRequest, signal: AbortSignal, isSecondTry = false): Promise<Answer> {
    const options = getFetchOptions(request);
    const token = RxGraphAPI.authParams.headers.Authorization?.replace('Bearer ', '');
    const answer = await axios
      .request<ArrayBuffer>({
        ...options,
        signal,
        responseType: 'arraybuffer',
        timeout: PATIENT_LIMIT_MS,
        validateStatus: () => true,
      })
      .catch((error) => {
        if (isCancel(error)) throw error;
        throw new Error(toHttpFailure(error).message);
      });
    if (answer.status === UNAUTHORISED && !isSecondTry && (await Reauthorization.renew(token))) {
      return this.fetch(request, signal, true);
    }
    const type =
      request.fileType === IFileType.file ? String(answer.headers['content-type'] ?? '') : SOUND_TYPE;
    return { status: answer.status, content: answer.data, type };
  }
}

const instance = new FileServiceSingleton();

export const FileService = { getInstance: () => instance };
