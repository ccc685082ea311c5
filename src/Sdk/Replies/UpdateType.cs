namespace ZandrelSDK;

/// <summary>How much players are pressed to update.</summary>
public enum UpdateType { Optional, Soft, Hard }
