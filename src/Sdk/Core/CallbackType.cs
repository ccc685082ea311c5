namespace ZandrelSDK;

/// <summary>What the service layer can report.</summary>
public enum CallbackType { OnPluginInitialized, OnSDKInitialized, OnConsentResulted, OnSessionStarted, OnSessionEnded, OnLoadingProgress }
