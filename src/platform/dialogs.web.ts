/*
 * Builds alerts, lists of actions and a frame for a field from the browser's dialog element.
 * showDialog puts the element together with its own style, so that removing it takes the style
 * along, and then opens it. A button leads through finish to its onPress; leaving without a choice
 * leads through dismiss to onDismiss. Both share isDone, which tells later events that the dialog
 * is over.
 */
import type { DialogButton, ShowAlert, SystemDialog } from './dialogs.types';

const STYLE = `
.system-dialog {
  box-sizing: border-box; width: 300px; max-width: calc(100vw - 40px); max-height: calc(100vh - 40px);
  padding: 24px 16px 8px; border: 0; border-radius: 12px; overflow: auto;
  background: #fff; color: #6b7378; box-shadow: 0 8px 24px rgba(0, 0, 0, 0.28);
  font: 16px/24px -apple-system, BlinkMacSystemFont, "Segoe UI", Roboto, Helvetica, Arial, sans-serif;
}
.system-dialog::backdrop { background: rgba(0, 0, 0, 0.4); }
.system-dialog h2 { margin: 0 8px 12px; color: #37474f; font-size: 20px; }
.system-dialog p { margin: 0 8px 12px; white-space: pre-line; overflow-wrap: anywhere; }
.system-dialog div { display: flex; flex-wrap: wrap; justify-content: flex-end; gap: 0 8px; }
.system-dialog button {
  min-width: 64px; min-height: 48px; padding: 0 12px; border: 0; border-radius: 8px;
  background: none; color: #2e7d32; font: inherit; font-weight: 600; cursor: pointer;
}
.system-dialog button:focus-visible { outline: 2px solid currentColor; outline-offset: -4px; }
.system-dialog button.destructive { color: #c62828; }
.system-dialog input {
  box-sizing: border-box; width: calc(100% - 16px); min-height: 48px; margin: 0 8px 12px; padding: 0 12px;
  border: 1px solid #d3dae0; border-radius: 8px; background: #fff; color: #37474f; font: inherit;
}
`;

const element = <K extends keyof HTMLElementTagNameMap>(name: K, text: string) => {
  const created = document.createElement(name);
  // As textContent, a '<' in a message stays a character and doesn't become markup.
  created.textContent = text;
  return created;
};

const open = (dialog: HTMLDialogElement) => {
  // A browser without showModal still shows the dialog, but without a backdrop and with the page
  // behind it in reach.
  if (dialog.showModal) dialog.showModal();
  else dialog.open = true;
};

/** A dialog in the system's place, also around a field of the browser's own, such as its calendar. */
export const showDialog = (
  { title, message, buttons, isCancelable = false }: SystemDialog,
  field?: HTMLElement,
  onDismiss?: () => void,
) => {
  const dialog = document.createElement('dialog');
  dialog.className = 'system-dialog';
  dialog.setAttribute('role', 'alertdialog');
  dialog.setAttribute('aria-label', title || message || '');

  let isDone = false;
  const finish = () => {
    isDone = true;
    dialog.remove();
  };
  const dismiss = () => {
    // A dialog that is already over is not dismissed again, so onDismiss runs once at most and not
    // after a button.
    if (isDone) return;
    finish();
    onDismiss?.();
  };
  const toElement = ({ text, onPress, style = 'default' }: DialogButton) => {
    const button = element('button', text);
    button.type = 'button';
    button.className = style;
    button.addEventListener('click', () => {
      // The dialog is gone before onPress runs, which may therefore open the next one.
      finish();
      onPress?.();
    });
    return button;
  };

  const row = element('div', '');
  row.append(...(buttons?.length ? buttons : [{ text: 'OK' }]).map(toElement));
  dialog.append(element('style', STYLE));
  if (title) dialog.append(element('h2', title));
  if (message) dialog.append(element('p', message));
  if (field) dialog.append(field);
  dialog.append(row);

  dialog.addEventListener('cancel', (event) => {
    if (!isCancelable) event.preventDefault();
  });
  // Browsers let a second Escape close any dialog; one that asks for a choice comes back.
  dialog.addEventListener('close', () => {
    // Escape has closed the element by now, but it is still in the page: dismiss removes it.
    if (isCancelable) dismiss();
    else if (!isDone) open(dialog);
  });
  dialog.addEventListener('click', (event) => {
    // A press on the backdrop has the dialog itself as its target, and so has one on its padding;
    // only the position tells them apart. In a dialog from x = 50 to 350, a press at 20 dismisses
    // and one at 60 doesn't.
    if (isCancelable && event.target === dialog && !isInside(dialog, event)) dismiss();
  });

  // It must be in the page first: showModal throws for an element outside the document.
  document.body.append(dialog);
  open(dialog);
};

/** The browser's own alert blocks the page and knows one button, and React Native's does nothing here. */
export const showAlert: ShowAlert = (dialog) => showDialog(dialog);

export const showActionSheet: ShowAlert = (dialog) => showAlert({ ...dialog, isCancelable: true });

function isInside(dialog: HTMLElement, { clientX, clientY }: MouseEvent) {
  const { left, right, top, bottom } = dialog.getBoundingClientRect();
  return clientX >= left && clientX <= right && clientY >= top && clientY <= bottom;
}
