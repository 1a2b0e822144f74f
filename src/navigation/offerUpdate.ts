import { updates } from '@/platform/builds/updates';
import { showAlert } from '@/platform/dialogs/dialogs';
import texts from '@/texts/catalogue';

const {
  update,
  update: { title },
} = texts.dashboard.home;

async function install() {
  await updates.install();
  showAlert({
    title: update.installed,
    message: update.restart,
    buttons: [{ text: texts.global.ok, onPress: updates.restart }],
    isCancelable: false,
  });
}

/** Offers a newer version, if there is one, and installs it without the store. */
export async function offerUpdate(accept = install) {
  const found = await updates.find();
  if (!found) return;
  // Who can't reach the server now is asked again at the next start.
  const onPress = () => accept().catch(() => undefined);
  showAlert(
    found.isMandatory
      ? {
          title,
          message: update.mandatory,
          buttons: [{ text: update.continue, onPress }],
          isCancelable: false,
        }
      : {
          title,
          message: update.optional,
          buttons: [
            { text: update.skip, style: 'cancel' },
            { text: update.install, onPress },
          ],
        },
  );
}
