namespace ZandrelSDK;

/// <summary>The files of the service layer.</summary>
public enum FileType { MainFolder, ZandrelDataQueue, ZandrelId, OpenResponseCache, OfflineSession, FirstInstallTime }
