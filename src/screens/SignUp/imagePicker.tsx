/*
 * Shows one picture or a camera icon, and on a press offers to take, choose or remove a picture.
 * The items are built once per render and feed either the native action sheet of iOS or
 * VeltoActionSheet elsewhere; both end in press. The picture itself belongs to the parent, which
 * gets each change through onChange.
 */
import { useState } from 'react';
import { type ImageStyle, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Pressable, ToastService, VeltoActionSheet, VeltoImage } from '@/components';
import { TImage } from '@/components/images';
import { showActionSheet } from '@/platform/dialogs/dialogs';
import { filePickers } from '@/platform/files/filePickers';
import type { PickedFile } from '@/platform/files/filePickers.types';
import { Device } from '@/services/Device';
import texts from '@/texts/catalogue';

enum EPickerItemType {
  camera = 'camera',
  gallery = 'gallery',
  delete = 'delete',
  cancel = 'cancel',
}

interface ImagePickerProps {
  /** What a screen reader calls the picture. */
  label: string;
  picture?: PickedFile;
  /**
   * Called without a picture when the present one is removed.
   */
  onChange: (picture?: PickedFile) => void;
  styles?: StyleProp<ImageStyle>;
  containerStyle?: StyleProp<ViewStyle>;
}

const { add, pick, delete: remove, noCamera } = texts.imagePicker;

const titles: Record<EPickerItemType, string> = {
  camera: add,
  gallery: pick,
  delete: remove,
  cancel: texts.global.cancel,
};

/** The place of one picture: taken with the camera or chosen from the library. */
export const imagePicker = function ImagePicker(props: ImagePickerProps) {
  const { label, picture, onChange, styles: pictureStyle, containerStyle } = props;
  // Opens the sheet outside iOS; the native one keeps its own state.
  const [isChoosing, setIsChoosing] = useState(false);

  const press = async (item: EPickerItemType) => {
    if (item === EPickerItemType.camera || item === EPickerItemType.gallery) {
      try {
        const taken = await filePickers.takePicture(item);
        // Without a uri the present picture is kept. The return also skips the last line, so
        // outside iOS the sheet stays open for another choice.
        if (!taken?.uri) return;
        onChange(taken);
      } catch {
        // The two sources fail with different texts. After either the code runs on and closes the
        // sheet.
        const isCamera = item === EPickerItemType.camera;
        ToastService.getInstance().showError(isCamera ? noCamera : texts.global.errorMessage);
      }
    }
    if (item === EPickerItemType.delete) onChange(undefined);
    setIsChoosing(false);
  };

  const { camera, gallery, delete: removal, cancel } = EPickerItemType;
  const removals = picture ? [removal] : [];
  // Cancel comes first on iOS and last elsewhere, and delete is offered only when there is a
  // picture: on iOS that gives cancel, camera, gallery, delete.
  const items = Device.isIOS
    ? [cancel, camera, gallery, ...removals]
    : [camera, gallery, ...removals, cancel];
  const choose = () => {
    if (!Device.isIOS) return setIsChoosing(true);
    showActionSheet({
      buttons: items.map((item) => ({
        text: titles[item],
        style: item === cancel ? 'cancel' : 'default',
        onPress: () => press(item),
      })),
    });
  };

  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={label}
        onPress={choose}
        style={[styles.slot, containerStyle]}
      >
        {picture ? (
          <VeltoImage uri={picture.uri} resizeMode="cover" style={[styles.picture, pictureStyle]} />
        ) : (
          <VeltoImage name={TImage.ic_camera} />
        )}
      </Pressable>
      {!Device.isIOS && (
        <VeltoActionSheet
          visible={isChoosing}
          onRequestClose={() => setIsChoosing(false)}
          btns={items.map((item) => ({ title: titles[item], onPress: () => press(item) }))}
        />
      )}
    </>
  );
};

const styles = StyleSheet.create({
  slot: { alignItems: 'center', justifyContent: 'center' },
  picture: { width: '100%', height: '100%' },
});

/**
 * JSX takes a tag in lower case for a built-in element, so the component needs this capitalised
 * name to be used as a tag.
 */
export { imagePicker as ImagePicker };
