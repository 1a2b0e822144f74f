/*
 * Draws alerts, lists of actions and the frame around a field with the browser's dialog element.
 * showDialog registers a handler for the back button, puts the element together and opens it. Each
 * way out passes through finish, which takes back the handler, removes the element and calls
 * onClose; after that comes the onPress of the pressed button, or onDismiss if there was no
 * choice.
 */
import texts from '@/texts/catalogue';
import { addBackButtonHandler } from '../presses/backButton';
import type { DialogButton, ShowAlert, SystemDialog } from './dialogs.types';

/** The look of the kit's own dialogs, which stand in the application's column. */
const STYLE = `
.system-dialog {
  box-sizing: border-box; width: 300px; max-width: calc(100vw - 20px); max-height: calc(100% - 48px);
  padding: 0; border: 0; border-radius: 14px; overflow: auto;
  background: #fff; color: #79848f; box-shadow: 0 8px 16px rgba(0, 0, 0, 0.24);
  font: 15px/26px Roboto, system-ui, sans-serif;
}
.system-dialog::backdrop { max-width: 480px; margin: 0 auto; background: #00000060; }
.system-dialog h2 { margin: 16px; color: #37474f; font-size: 18px; line-height: 26px; overflow-wrap: anywhere; }
.system-dialog p { margin: 16px; white-space: pre-line; overflow-wrap: anywhere; }
.system-dialog h2 + p { margin-top: -6px; }
.system-dialog div { display: flex; gap: 10px; padding: 8px; }
.system-dialog div:has(:nth-child(3)) { flex-direction: column; }
@media (max-width: 319px) { .system-dialog div { flex-direction: column; } }
.system-dialog button {
  flex: 1; min-height: 48px; padding: 0 16px; border: 1px solid #43a047; border-radius: 8px;
  background: #43a047; color: #fff; font: inherit; font-weight: 600; cursor: pointer;
}
.system-dialog button:active { opacity: 0.6; }
.system-dialog button.cancel { background: none; color: #43a047; }
.system-dialog button.destructive { border-color: #e53935; background: #e53935; }
.system-dialog input {
  box-sizing: border-box; width: calc(100% - 32px); min-height: 48px; margin: 0 16px 8px; padding: 0 8px;
  border: 1px solid #d3dae0; border-radius: 8px; background: #fff; color: #37474f; font: inherit; font-size: 16px;
  accent-color: #43a047;
}
`;

const element = <K extends keyof HTMLElementTagNameMap>(name: K, text: string) => {
  const created = document.createElement(name);
  created.textContent = text;
  return created;
};

const open = (dialog: HTMLDialogElement) => {
  // showModal brings the backdrop and keeps the page behind out of reach; the open attribute only
  // makes the dialog visible.
  if (dialog.showModal) dialog.showModal();
  else dialog.open = true;
};

/** A dialog in the system's place, also around a field of the browser's own, such as its calendar. */
export const showDialog = (
  { title, message, buttons, isCancelable = false, onClose }: SystemDialog,
  field?: HTMLElement,
  onDismiss?: () => void,
) => {
  const dialog = document.createElement('dialog');
  dialog.className = 'system-dialog';
  dialog.setAttribute('role', 'alertdialog');
  dialog.setAttribute('aria-label', title || message || '');

  let isDone = false;
  // removeHandler is declared further down, which works because finish runs only from handlers.
  // onClose comes last, when nothing of this dialog is left, so it may open another.
  const finish = () => {
    isDone = true;
    removeHandler();
    dialog.remove();
    onClose?.();
  };
  const dismiss = () => {
    // Back, Escape and a press beside the dialog all come here; the first one counts, and the rest
    // find isDone set.
    if (isDone) return;
    finish();
    onDismiss?.();
  };
  // Back must not change the page behind the dialog.
  const removeHandler = addBackButtonHandler(() => {
    // A dialog that asks for a choice stays open, and the answer is true all the same.
    if (isCancelable) dismiss();
    return true;
  });
  const toElement = ({ text, onPress, style = 'default' }: DialogButton) => {
    const button = element('button', text);
    button.type = 'button';
    // The style is also the class: 'cancel' and 'destructive' have rules of their own above,
    // 'default' keeps the filled look.
    button.className = style;
    button.addEventListener('click', () => {
      finish();
      onPress?.();
    });
    return button;
  };

  // The style counts the children of this row: two buttons stand side by side, a third stacks them
  // in a column.
  const row = element('div', '');
  // An empty list counts like a missing one, since a dialog that isn't cancelable would otherwise
  // have no way out.
  row.append(...(buttons?.length ? buttons : [{ text: texts.global.ok }]).map(toElement));
  dialog.append(element('style', STYLE));
  // The title goes directly before the message: the style draws the two closer together only as
  // neighbours.
  if (title) dialog.append(element('h2', title));
  if (message) dialog.append(element('p', message));
  if (field) dialog.append(field);
  dialog.append(row);

  dialog.addEventListener('cancel', (event) => {
    // Escape arrives as a cancel event first, and stopping it here keeps the dialog open.
    if (!isCancelable) event.preventDefault();
  });
  // Browsers let a second Escape close any dialog; one that asks for a choice comes back.
  dialog.addEventListener('close', () => {
    if (isCancelable) dismiss();
    else if (!isDone) open(dialog);
  });
  dialog.addEventListener('click', (event) => {
    // The target alone isn't enough: a press on the row's margin or the dialog's own surface may
    // name the dialog too, so the position has to lie outside its box.
    if (isCancelable && event.target === dialog && !isInside(dialog, event)) dismiss();
  });

  document.body.append(dialog);
  open(dialog);
};

/** The browser's own alert blocks the page and knows one button, and React Native's does nothing here. */
export const showAlert: ShowAlert = (dialog) => showDialog(dialog);

/**
 * isCancelable stands after the spread, so it wins over what the caller has set.
 */
export const showActionSheet: ShowAlert = (dialog) => showAlert({ ...dialog, isCancelable: true });

/**
 * The edges belong to the dialog: with left at 30, a press at 30 is inside and one at 29 is not.
 */
function isInside(dialog: HTMLElement, { clientX, clientY }: MouseEvent) {
  const { left, right, top, bottom } = dialog.getBoundingClientRect();
  return clientX >= left && clientX <= right && clientY >= top && clientY <= bottom;
}
