namespace ZandrelSDK;

/// <summary>What the server can be asked for. Values are part of files and messages.</summary>
public enum RequestType { Health = 0, UserOpen = 1, UserUpdate = 2, Events = 3, UserAvatars = 5 }
