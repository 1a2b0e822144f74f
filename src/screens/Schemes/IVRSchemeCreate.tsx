/*
 * Shows a form for a new scheme or an offer of a larger plan, by comparing the number of schemes
 * with the product's limit. Once there has been room, the form stays as long as the screen does.
 * useSchemeForm holds the form and sends it; NewScheme supplies the starting blocks and decides
 * what follows a save or a departure. Form and offer close through the same leave function, called
 * with true for a finished step and false for an unfinished one.
 */
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { UpSaleScreen } from '@/blocks/UpSale';
import { Page, ToastService } from '@/components';
import { useAndroidBackButton, useHandler } from '@/components/hooks';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { useFirstStep } from '@/navigation/useFirstStep';
import { ILoaderName, Loader } from '@/server/loaders';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { ErrorHandler } from '@/services/ErrorHandler';
import { IVRAC } from '@/store/actionCreatorIndex';
import { useMissingList } from '@/store/hooks/useMissingList';
import { getProduct, getSchemasCount } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { InitialConfigurationSteps } from '@/texts/enums/firstSteps';
import { EditorFooter } from './EditorFooter';
import { schemesLoader } from './recogniseScheme';
import { SchemeFormView } from './SchemeFormView';
import { makeNewBlocks } from './schemeModel';
import { useFirstNumbers } from './useFirstNumbers';
import { useSchemeForm } from './useSchemeForm';

const { ivrSchemeCreate } = texts.dashboard.settings;
const schemeCreateLoader = new Loader(ILoaderName.IVRSchemeCreate);

type IVRSchemeCreateProps = ScreenProps<'IVRSchemeCreate' | 'IVRSchemeCreateSwipeDisabled'>;

/** Makes a scheme, or says which version of the exchange has room for another. */
export function IVRSchemeCreate(props: IVRSchemeCreateProps) {
  const product = useSelector(getProduct);
  const limit = product?.limit_quantity_fwd_schemas;
  const count = useSelector(getSchemasCount) ?? 0;
  // Only a number limits: null or undefined, also when there is no product, leaves isFull false.
  // With three schemes a limit of 3 is full and a limit of 4 is not.
  const isFull = typeof limit === 'number' && count >= limit;
  // The new scheme itself may reach the limit while the screen still closes; whoever buys the version comes back to it.
  const [hasRoom, setHasRoom] = useState(!isFull);
  // React allows a component to set its own state while rendering and renders it again at once.
  // hasRoom goes from false to true and never back, so this cannot loop. The product is required
  // because isFull is also false without one, which would open the form while the account is being
  // read.
  if (product && !isFull && !hasRoom) setHasRoom(true);
  const leave = useFirstStep(props.navigation, props.route.params, InitialConfigurationSteps.step4);
  const goBack = useHandler(() => leave(false));
  // A form asks before it closes.
  useAndroidBackButton(goBack, !hasRoom);
  if (hasRoom) return <NewScheme {...props} onLeave={leave} />;
  return (
    <Page title={ivrSchemeCreate.title} backButtonAction={goBack}>
      <UpSaleScreen
        notContained
        plan="basic"
        message={ivrSchemeCreate.upSaleSchemaLimit}
        onPress={() => props.navigation.navigate('AvailablePlanList')}
      />
    </Page>
  );
}

/**
 * A component of its own, so the form's hooks and its numbers request belong to the form and do
 * not run behind the offer.
 */
function NewScheme({
  navigation,
  route: { params },
  onLeave,
}: IVRSchemeCreateProps & { onLeave: (isDone: boolean) => void }) {
  // The presence of parameters marks the wizard; their content is left to useFirstStep.
  const isWizard = Boolean(params);
  // The first value is kept, so the scheme goes to the product the form was opened for.
  // useSelector itself still runs at each render, as a hook must.
  const [productId] = useState(useSelector(getProduct)?.id ?? '');
  // The initialiser runs once, so the starting name and blocks stay the same objects from render
  // to render.
  const [initial] = useState(() => ({ name: '', blocks: makeNewBlocks() }));
  const takeNumbers = useFirstNumbers(productId);

  // The scheme is already saved here, so the wizard goes on either way. If takeNumbers answers
  // false, the user is first told that the scheme is not in use, and closing that alert leads on.
  const finishStep = async (name: string) => {
    const goOn = () => onLeave(true);
    if (await takeNumbers(name)) goOn();
    else ErrorHandler.alert({ error: { message: ivrSchemeCreate.notInUse }, onClose: goOn });
  };

  const form = useSchemeForm({
    request: { loader: schemeCreateLoader, productId },
    initial,
    // In the wizard the numbers come next and no toast is shown; otherwise the toast confirms the
    // save and the screen closes.
    onSaved: (name) => {
      if (isWizard) return finishStep(name);
      ToastService.getInstance().show(ivrSchemeCreate.schemeCreated);
      onLeave(true);
    },
    onLeave: () => onLeave(false),
    leaveQuestion: isWizard ? ivrSchemeCreate.leaveConfirm : undefined,
  });
  // Shows whether a scheme was made although the answer got lost.
  useMissingList(schemesLoader, () => IVRAC.getFwdSchemas(productId));
  const submit = () => {
    AnalyticsService.reportEvent(TEvent.Settings_New_Scheme_Submit);
    // A refused attempt is reported twice: as a submit above and as an error here.
    if (!form.save()) AnalyticsService.reportEvent(TEvent.Scheme_Error);
  };

  // The button is disabled only for a name that is empty or blank. Steps without their choice do
  // not disable it: the press lets the form mark what is missing.
  return (
    <Page
      title={ivrSchemeCreate.title}
      backButtonAction={form.goBack}
      rightNavBarItem={{ title: ivrSchemeCreate.create, disabled: !form.name.trim(), onPress: submit }}
      isBusy={form.isSending}
    >
      <SchemeFormView navigation={navigation} form={form} nameTitle={ivrSchemeCreate.schemeName} editable />
      <EditorFooter />
    </Page>
  );
}
