/*
 * Slides the policy page up in a modal; the owner holds the flag, and both the page's close button
 * and the modal's own close request end in the same `onClose`.
 */
import { VeltoModal } from '@/components';
import texts from '@/texts/catalogue';
import { Privacy } from './Privacy';

interface PrivacyModalProps {
  isVisible: boolean;
  onClose: () => void;
}

/** The operator's privacy policy over the whole screen. */
export const PrivacyModal = ({ isVisible, onClose }: PrivacyModalProps) => (
  <VeltoModal
    visible={isVisible}
    label={texts.about.privacy}
    animationIn="slideInUp"
    animationOut="slideOutDown"
    onRequestClose={onClose}
  >
    <Privacy handleClose={onClose} />
  </VeltoModal>
);
