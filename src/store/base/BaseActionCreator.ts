/** The common base of the creators. Their methods are fields, so that a creator can list them by name. */
export class BaseActionCreator {}

/** Every action that a creator makes. */
export type ActionOf<Creator extends BaseActionCreator> = {
  [Method in keyof Creator]: Creator[Method] extends (...args: never[]) => infer Action ? Action : never;
}[keyof Creator];
