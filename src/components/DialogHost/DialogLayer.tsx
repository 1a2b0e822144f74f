import { useLayoutEffect, useState } from 'react';
import { closeDialog, type DialogSettings, drawDialog, makeDialogKey } from './layers';

interface DialogLayerProps extends DialogSettings {
  visible: boolean;
}

/**
 * Draws its children in the dialog host, above the whole application. The host is one view and not a system
 * window for each dialog, because iOS refuses to open a second window beside the first.
 */
export function DialogLayer({ visible, ...settings }: DialogLayerProps) {
  const [key] = useState(makeDialogKey);

  // Before the screen is painted: a text field inside must get its new value within the same key press.
  useLayoutEffect(() => {
    if (visible) drawDialog(key, settings);
  });
  useLayoutEffect(() => (visible ? () => closeDialog(key) : undefined), [visible, key]);

  return null;
}
