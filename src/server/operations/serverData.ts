/*
 * Describes the part of the store that server answers fill, as one flat record of keys. Query
 * options return partial objects with these keys from their mappers, and mappers can also read the
 * present values to merge a new answer with what is held. A key with a question mark may be
 * absent, so its readers must allow for undefined; the others have to be present from the start,
 * even if they hold null or an empty list. Renaming a key means changing the mappers that write it
 * as well as its readers.
 */
import type {
  Abonent,
  Account,
  AddressUpdateResult,
  AgreementsAnswer,
  Banner,
  BlackWhiteListInfo,
  CallbackServiceStatus,
  CallHistoryOnes,
  CallRecMode,
  CallRecModeAll,
  CallRecordListData,
  CallRecRule,
  CallRecSettings,
  CallRecTariff,
  CallsHistoryData,
  CallsStatistics,
  CloudStorageInfo,
  CostRow,
  CostsData,
  CurrentTariffPlan,
  DidNumber,
  DidRegion,
  FwdSchema,
  Group,
  IncomingLine,
  IncomingMissedTimeData,
  IncomingRecallsData,
  IVRNode,
  LineGroup,
  Melody,
  Member,
  MemberHistoryData,
  MissedCallsReasonsData,
  MissedCallsReasonsHistoryData,
  MissedCallsStatistics,
  OfferedPlan,
  OperationResult,
  OutgoingNumber,
  OutgoingQualityCallsData,
  PagedList,
  PageInfo,
  PayMasterSign,
  PaymentCardInfo,
  PaymentsData,
  PlanInfo,
  ProductInfoMap,
  PushSettings,
  Region,
  RegistrationCustomerResult,
  RegistrationStep1,
  RegistrationStep2,
  Role,
  SpeechServicesState,
  SpeechServicesSwitch,
  SupportCategoryGroup,
  SupportRequestAnswer,
  SupportRequestSummary,
  SwitchBALiteResult,
  TariffInfo,
  VoiceMailListData,
  VoiceMailSettings,
  Widgets,
} from './models';

/** Everything that answers of the application server leave in the store, by its key. */
export interface ServerData {
  account?: Account;
  abonent?: Abonent;
  bannerInfo?: Banner[];
  cloudStorageInfo?: CloudStorageInfo;
  /**
   * Must be present but may be null. Reading the settings writes a fresh object here, while the
   * answer to a change leaves it alone.
   */
  settings: PushSettings | null;

  productInfo: ProductInfoMap;
  roles: Role[];
  currentTariffPlan?: CurrentTariffPlan;
  tariffInfo?: TariffInfo;
  planInfo?: PlanInfo;

  // Reports on calls. The history lists lie under their screens' names.
  calls: CallsStatistics | null;
  missed: MissedCallsStatistics | null;
  History?: CallsHistoryData | null;
  WATSHistory?: CallsHistoryData | null;
  UserHistory?: CallsHistoryData | null;
  WidgetHistory?: CallsHistoryData | null;
  /**
   * Has the type of the other history lists but its own key, so filling one doesn't overwrite
   * another.
   */
  widgetsWATSCalls?: CallsHistoryData | null;
  memberHistoryData?: MemberHistoryData;
  historyOnes?: CallHistoryOnes;
  callbackServiceStatus?: CallbackServiceStatus;

  members: Member[];
  /**
   * A paged list of the same Member type that the plain members array above holds; the two are
   * separate keys and can differ in content.
   */
  membersList: PagedList<Member>;
  /**
   * Partial, so any field of the member may be missing, even one that is mandatory in the lists.
   */
  memberDetail?: Partial<Member>;
  groups: Group[];
  groupsList: PagedList<Group>;
  widgetsWATSGroups?: PagedList<Group>;

  aniNumbers: LineGroup[];
  outgoingNumbers: OutgoingNumber[];
  /**
   * The same grouping as aniNumbers, but with IncomingLine as the type parameter in place of the
   * default.
   */
  incomingLines: LineGroup<IncomingLine>[];
  widgets: Widgets;
  widgetsLines: LineGroup<IncomingLine>[];
  regions: Region[];
  numberDescUpdate?: OperationResult;
  fwdSchemas: FwdSchema[];
  IVRSchemeData?: IVRNode[];
  fwdSchemaDelete?: OperationResult;
  /** Product id to its melodies. */
  melodies: Record<string, Melody[]>;
  blackWhiteListInfo?: BlackWhiteListInfo;

  callRecTariff?: CallRecTariff[];
  callRecTariffStatus?: OperationResult;
  callRecMode?: CallRecMode[];
  callRecModeAll?: CallRecModeAll;
  callRecSettings?: CallRecSettings;
  callRecRules?: CallRecRule[];

  callRecordListData: CallRecordListData;
  widgetsWATSCallRecords?: CallRecordListData;
  voiceMailListData: VoiceMailListData;
  widgetsWATSVoiceMail?: VoiceMailListData;
  voiceMailSettings?: VoiceMailSettings;
  getSpeechToTextServiceState?: SpeechServicesState;
  switchSpeechToText?: SpeechServicesSwitch;

  outgoingQualityCallsData: OutgoingQualityCallsData;
  /**
   * Shares its type with the key above, so the two breakdowns can be held at the same time.
   */
  outgoingQualityCallsDataByMembers: OutgoingQualityCallsData;
  incomingMissedTimeData: IncomingMissedTimeData;
  missedCallsReasonsData: MissedCallsReasonsData;
  missedCallsReasonsHistoryData: MissedCallsReasonsHistoryData;
  incomingRecallsData: IncomingRecallsData;
  widgetsWATSIncomingRecallsData?: IncomingRecallsData;
  businessAnalyticsData: { state: Record<string, unknown>; switcherData: boolean; switcherUnique: boolean };
  switchBALite?: SwitchBALiteResult;

  costs: CostsData;
  /** The days of each month that was opened, by its first day. */
  costsByMonth: { expensesReportResult: { data?: Record<string, CostRow[]> } };
  payments: PaymentsData;
  autoPaymentCardInfo?: PaymentCardInfo;
  payMasterAddCardSign?: PayMasterSign;
  /**
   * Mandatory, unlike the other auto payment outcomes below, so it needs a value in the initial
   * state.
   */
  autoPaymentFastpay: OperationResult;
  autoPaymentAttachCard?: OperationResult;
  autoPaymentDetachCard?: OperationResult;
  autoPaymentPay?: OperationResult;
  autoPaymentChangeStatus?: OperationResult;

  supportCategories?: { groups: SupportCategoryGroup[] };
  /**
   * Pages are gathered here: the first page replaces the list and a later one is appended. Each
   * row's status is the name alone, not the server's object with id and name.
   */
  supportRequests?: SupportRequestSummary[];
  supportRequestsInfo?: PageInfo;
  supportRequest?: SupportRequestAnswer | null;

  /**
   * Holds just the delay; the next step's entry also keeps status, leadId and errorFields.
   */
  registrationIndividualStep1?: RegistrationStep1;
  registrationIndividualStep2?: RegistrationStep2;
  listAvailablePlans?: { listPlans: OfferedPlan[] };
  /** The tokens are those of the sign-up itself. */
  registrationCustomerResult?: Partial<RegistrationCustomerResult>;
  /** Free numbers by the key of the loader that asked for them. */
  didNumbersFee: Record<string, DidNumber[]>;
  /**
   * Replaced as a whole by each dictionary answer, with no merging of rows.
   */
  regionDidDictionary: DidRegion[];
  /**
   * This and the billing entry below are filled by the same server operation; the address type
   * decides which of them is written.
   */
  registrationUpdateAddressData: AddressUpdateResult;
  registrationUpdateBillingData: AddressUpdateResult;
  registrationUpdatePassportData: OperationResult;
  /**
   * Still wrapped in the server's field name, as the mapper stores the entire answer.
   */
  selfPurchaseGetAgreements?: AgreementsAnswer;
  selfPurchaseSetAgreements?: OperationResult;
  selfPurchaseUpdatePassportData?: OperationResult;

  pushNotificationTokenSave?: OperationResult;

  /** The outcome of the last change whose operation has no key of its own. */
  status?: OperationResult['status'];
  /**
   * Typed by lookup in OperationResult, so these loose keys follow that type when it changes.
   */
  details?: OperationResult['details'];
  errorFields?: OperationResult['errorFields'];
}
