/** The algorithms that a banner or a push offers for a group. */
export enum EAlgorithmBanner {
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

/** What a customer asks the operator's staff to connect. */
export enum ERequestSubscribeType {
  speech_analytics = 'speech_analytics',
  speech_transcription = 'speech_transcription',
  call_center = 'call_center',
  call_tracking = 'call_tracking',
  integrations = 'integrations',
  cloudType = 'cloudType',
}
