/** The algorithms that a banner or a push offers for a group. */
export enum EAlgorithmBanner {
  /**
   * The values are spelled as in `EDialAlgorithms`, but TypeScript treats the two enums as
   * different types, so passing one for the other needs a conversion.
   */
  parallel_by_priority = 'parallel_by_priority',
  parallel = 'parallel',
  answ_calls = 'answ_calls',
  talk_time = 'talk_time',
  same_employee = 'same_employee',
}

export enum EServiceBanner {
  autocallback = 'autocallback',
  blacklist = 'blacklist',
}

export enum ECallRecordBanner {
  record_unlimited = 'record_unlimited',
  record_limited = 'record_limited',
}

/**
 * These three strings recur in `ERequestSubscribeType`; keep both spellings equal if one is
 * matched against the other.
 */
export enum ERequestBanner {
  call_center = 'call_center',
  call_tracking = 'call_tracking',
  integrations = 'integrations',
}

export enum ECloudBanner {
  cloud_storage = 'cloud_storage',
}

export enum EAutoAttendantBanner {
  auto_attendant = 'auto_attendant',
}

export enum ESpeechAnalyticsBanner {
  speech_analytics = 'speech_analytics',
}

export enum EBALightBanner {
  ba_lite = 'ba_lite',
}

/** What a customer asks the operator's staff to connect. */
export enum ERequestSubscribeType {
  speech_analytics = 'speech_analytics',
  speech_transcription = 'speech_transcription',
  call_center = 'call_center',
  call_tracking = 'call_tracking',
  integrations = 'integrations',
  /**
   * Differs from `ECloudBanner.cloud_storage`, so comparing the strings will not pair them.
   */
  cloudType = 'cloudType',
}
