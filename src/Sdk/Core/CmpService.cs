namespace ZandrelSDK;

/// <summary>Why a consent form didn't come to its end.</summary>
public sealed record CmpError(CmpError.ErrorCode Code, string Message, int CmpCode, string CmpMessage)
{
    public enum ErrorCode { Unspecified = -1, IntegrationError = 1, FormUnavailable = 2, FormNotRequired = 3 }

    public static CmpError New(IReadOnlyDictionary<string, object?> error) => new(
        GetCode(Utils.GetIntFromDictionary(error, "code")), Utils.GetStringFromDictionary(error, "message"),
        Utils.GetIntFromDictionary(error, "cmpCode", -1), Utils.GetStringFromDictionary(error, "cmpMessage"));

    public static ErrorCode GetCode(int code) => Enum.IsDefined((ErrorCode)code) ? (ErrorCode)code : ErrorCode.Unspecified;

    public override string ToString() => $"Code: {Code}, Message: {Message}, CmpCode: {CmpCode}, CmpMessage: {CmpMessage}";
}

/// <summary>What players allow to be done with their data, as the native side knows it. Without a form everything counts as allowed.</summary>
public sealed class CmpService : Singleton<CmpService>
{
    Action<CmpError?>? _onCompletedAction;

    /// <summary>Whether there is a consent form for this player.</summary>
    public bool HasSupportedCmp => ZandrelCore.Instance.Plugin.HasSupportedCmp();

    public bool IsGdpr => ZandrelCore.Instance.Plugin.IsGdpr();

    public bool CanShowAds => !HasSupportedCmp || ZandrelCore.Instance.Plugin.CanShowAds();

    public bool CanShowPersonalizedAds => !HasSupportedCmp || ZandrelCore.Instance.Plugin.CanShowPersonalizedAds();

    public bool CanTrackAnalytics => !HasSupportedCmp || ZandrelCore.Instance.Plugin.CanTrackAnalytics();

    /// <summary>Takes the native side's report that the consent form was closed; with what went wrong, if anything did.</summary>
    public static void NotifyCompletedIfNeeded(IReadOnlyDictionary<string, object?>? errorProps) =>
        Instance._onCompletedAction?.Invoke(errorProps is null ? null : CmpError.New(errorProps));

    /// <summary>Shows the consent form. The callback hears of every form that closes until the next one is shown.</summary>
    public void ShowCmp(Action<CmpError?> onCompletedAction)
    {
        _onCompletedAction = onCompletedAction;
        ZandrelCore.Instance.Plugin.ShowCmp();
    }
}
