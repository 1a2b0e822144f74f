import { useState } from 'react';
import { useSelector } from 'react-redux';
import { UpSaleScreen } from '@/blocks/UpSale';
import { Page, ToastService } from '@/components';
import { useAndroidBackButton, useHandler } from '@/components/hooks';
import { NavigationService } from '@/navigation/NavigationService';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { ILoaderName, Loader } from '@/server/loaders';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { IVRAC } from '@/store/actionCreatorIndex';
import { useMissingList } from '@/store/hooks/useMissingList';
import { getProduct, getSchemasCount } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { EditorFooter } from './EditorFooter';
import { schemesLoader } from './recogniseScheme';
import { SchemeFormView } from './SchemeFormView';
import { makeNewBlocks } from './schemeModel';
import { useSchemeForm } from './useSchemeForm';

const { ivrSchemeCreate } = texts.dashboard.settings;
const schemeCreateLoader = new Loader(ILoaderName.IVRSchemeCreate);

type IVRSchemeCreateProps = ScreenProps<'IVRSchemeCreate' | 'IVRSchemeCreateSwipeDisabled'>;

/** The wizard goes on where it was left. */
const useLeaving = ({ navigation, route: { params } }: IVRSchemeCreateProps, isAlone: boolean) => {
  const step = params?.goBackToInitialConfigurationStep;
  const leave = useHandler(() => {
    if (step) NavigationService.navigate('InitialConfiguration', { step });
    else navigation.goBack();
  });
  // A form asks before it closes.
  useAndroidBackButton(leave, isAlone);
  return leave;
};

/** Makes a scheme, or says which version of the exchange has room for another. */
export function IVRSchemeCreate(props: IVRSchemeCreateProps) {
  const product = useSelector(getProduct);
  const limit = product?.limit_quantity_fwd_schemas;
  const count = useSelector(getSchemasCount) ?? 0;
  const isFull = typeof limit === 'number' && count >= limit;
  // The new scheme itself may reach the limit while the screen still closes; whoever buys the version comes back to it.
  const [hasRoom, setHasRoom] = useState(!isFull);
  if (product && !isFull && !hasRoom) setHasRoom(true);
  const leave = useLeaving(props, !hasRoom);
  if (hasRoom) return <NewScheme {...props} onLeave={leave} />;
  return (
    <Page title={ivrSchemeCreate.title} backButtonAction={leave}>
      <UpSaleScreen
        notContained
        plan="basic"
        message={ivrSchemeCreate.upSaleSchemaLimit}
        onPress={() => props.navigation.navigate('AvailablePlanList')}
      />
    </Page>
  );
}

function NewScheme({
  navigation,
  route: { params },
  onLeave,
}: IVRSchemeCreateProps & { onLeave: () => void }) {
  const isWizard = Boolean(params);
  const [productId] = useState(useSelector(getProduct)?.id ?? '');
  const [initial] = useState(() => ({ name: '', blocks: makeNewBlocks() }));

  const form = useSchemeForm({
    request: { loader: schemeCreateLoader, productId },
    initial,
    onSaved: () => {
      if (!isWizard) ToastService.getInstance().show(ivrSchemeCreate.schemeCreated);
      onLeave();
    },
    onLeave,
    leaveQuestion: isWizard ? ivrSchemeCreate.leaveConfirm : undefined,
  });
  // Shows whether a scheme was made although the answer got lost.
  useMissingList(schemesLoader, () => IVRAC.getFwdSchemas(productId));
  const submit = () => {
    AnalyticsService.reportEvent(TEvent.Settings_New_Scheme_Submit);
    if (!form.save()) AnalyticsService.reportEvent(TEvent.Scheme_Error);
  };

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
