namespace ZandrelSDK;

/// <summary>Where a report of progress comes from.</summary>
public enum Tag { ZandrelSDK, ZandrelAdjust, ZandrelApplovinMax, ZandrelFacebook, ZandrelFirebase, ZandrelIAP, ZandrelNakama }
