/*
 * Draws the name and phone inputs that the request pages share. The values live in the request
 * object; only the ref to the phone input is held here, to move the focus on from the name. The
 * phone is shown formatted, while typed text goes to request.setPhone, and leaving the field calls
 * request.checkPhone.
 */
import { useRef } from 'react';
import { View } from 'react-native';
import { type InputRef, VeltoTextInput } from '@/components';
import { TImage } from '@/components/images';
import texts from '@/texts/catalogue';
import { getPhoneNumberFormatted } from '@/texts/format';
import { offerStyles } from './offerStyles';
import type { SalesRequest } from './useSalesRequest';

/**
 * Counted in characters; the input itself stops accepting more, so no message is needed for a name
 * that is too long.
 */
const LONGEST_NAME = 64;

interface SalesRequestFieldsProps {
  request: SalesRequest;
  phoneErrorText: string;
}

/** Who asks, and where to call. */
export function SalesRequestFields({ request, phoneErrorText }: SalesRequestFieldsProps) {
  // The name field submits without losing focus by itself, so the keyboard can stay open while
  // this ref takes the focus to the phone.
  const phoneInput = useRef<InputRef>(null);
  return (
    <View style={offerStyles.fields}>
      <VeltoTextInput
        newStyle
        title={texts.requestSubscribe.name}
        leftIcon={TImage.ic_user}
        value={request.name}
        maxLength={LONGEST_NAME}
        textContentType="name"
        autoComplete="name"
        returnKeyType="next"
        submitBehavior="submit"
        onChangeText={request.setName}
        onSubmitEditing={() => phoneInput.current?.focus()}
      />
      <VeltoTextInput
        ref={phoneInput}
        newStyle
        title={texts.requestSubscribe.number}
        leftIcon={TImage.call}
        value={request.phone && getPhoneNumberFormatted(request.phone, true)}
        keyboardType="phone-pad"
        textContentType="telephoneNumber"
        autoComplete="tel"
        showError={request.phoneError}
        errorText={phoneErrorText}
        onChangeText={request.setPhone}
        onBlur={request.checkPhone}
      />
    </View>
  );
}
