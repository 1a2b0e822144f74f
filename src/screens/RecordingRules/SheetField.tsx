import { type ComponentProps, useState } from 'react';
import { IOSPickerAlertWrapper, type IOSPickerButton } from '@/components';
import texts from '@/texts/catalogue';
import { SettingField } from './SettingField';

interface SheetFieldProps extends Omit<ComponentProps<typeof SettingField>, 'onPress'> {
  title: string;
  /** The rows of the sheet. It stays open until one of them closes it. */
  getRows: (close: () => void) => readonly IOSPickerButton[];
  closeText?: string;
  /** Descriptions that read so are warnings. */
  warningText?: string;
  onClose?: () => void;
}

/** A setting that is chosen in a sheet. */
export function SheetField({
  getRows,
  closeText = texts.global.submit,
  warningText,
  onClose,
  ...field
}: SheetFieldProps) {
  const [isOpen, setIsOpen] = useState(false);
  const close = () => {
    setIsOpen(false);
    onClose?.();
  };
  return (
    <>
      <SettingField {...field} onPress={() => setIsOpen(true)} />
      <IOSPickerAlertWrapper
        newStyle
        isVisible={isOpen}
        header={field.title}
        buttons={getRows(close)}
        warningPattern={warningText}
        lastButtonText={closeText}
        lastButtonPress={close}
        onClose={close}
      />
    </>
  );
}
