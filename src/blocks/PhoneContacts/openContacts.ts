import { ToastService } from '@/components';
import type { ScreenNavigation } from '@/navigation/screenNavigation';
import { readContacts } from '@/platform/device/contacts';
import type { DeviceContact } from '@/platform/device/contacts.types';

/** Lets the user choose somebody from the phone's address book. Without access the list says how to give it. */
export async function openContacts(
  navigation: Pick<ScreenNavigation, 'navigate' | 'isFocused'>,
  getContact: (contact: DeviceContact) => void,
  screenTitle?: string,
) {
  try {
    const contacts = await readContacts();
    // The user may have left while the phone asked him.
    if (!navigation.isFocused()) return;
    navigation.navigate('ContactList', {
      contacts: contacts ?? [],
      getContact,
      screenTitle,
      isNotAccess: !contacts,
    });
  } catch {
    ToastService.getInstance().showError();
  }
}
