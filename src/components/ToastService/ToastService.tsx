import { createRef } from 'react';
import { Device } from '@/services/Device';
import texts from '@/texts/catalogue';
import { type ToastHandle, ToastHost } from './ToastHost';

const DURATION = 1000;
const READING_MS_PER_LETTER = 60;
/** What may keep somebody from ordering twice stays long enough to be read. */
export const READING_MS = 5000;

/** Short notices above everything else, from any code. Without the hosts a notice is lost. */
export class ToastService {
  private static readonly instance = new ToastService();
  static getInstance = () => ToastService.instance;

  duration = DURATION;
  private readonly toast = createRef<ToastHandle>();
  private readonly toastError = createRef<ToastHandle>();
  /** Until when the error stays in any case. */
  private leastEnd = 0;

  private constructor() {}

  getPositionValue = () => (Device.isIOS && !Device.isX ? 120 : 145);

  /** The two hosts, which the application's root draws last. */
  init = () => [
    <ToastHost key="toast" ref={this.toast} bottom={this.getPositionValue()} />,
    <ToastHost key="toastError" ref={this.toastError} bottom={this.getPositionValue()} isError />,
  ];

  show = (text: string, ms = this.duration) => {
    this.toastError.current?.clear();
    this.toast.current?.show(text, ms);
  };
  /** Without a text of its own: that something went wrong. It stays for `ms` and as long as it takes to read. */
  showError = (text: string = texts.global.errorMessage, ms = this.duration) => {
    this.toast.current?.clear();
    this.leastEnd = Date.now() + ms;
    this.toastError.current?.show(text, ms + text.length * READING_MS_PER_LETTER);
  };
  /** Whoever goes on to another page has read the error, which would lie over that one too. */
  endReading = () => {
    if (Date.now() >= this.leastEnd) this.toastError.current?.close(0);
  };
  close = (ms = this.duration) => {
    this.toast.current?.close(ms);
    this.toastError.current?.close(ms);
  };
}
