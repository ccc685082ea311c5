using Quenvar.Services;

namespace ZandrelSDK;

/// <summary>Why a consent form didn't come to its end.</summary>
public sealed record CmpError(string Message);

/// <summary>
/// What players allow to be done with their data, asked by the outside consent service. Without a form everything counts as allowed.
/// </summary>
public static class CmpService
{
    /// <summary>There is a form for this player.</summary>
    public static bool HasSupportedCmp => OutsideServices.Current.Consent is { IsApplicable: true };

    /// <summary>Answers once, with no error if the form was filled in.</summary>
    public static void ShowCmp(Action<CmpError?> onCompletedAction)
    {
        if (OutsideServices.Current.Consent is { } consent) consent.ShowForm(answer => onCompletedAction(answer.Success ? null : new(answer.Message)));
        else onCompletedAction(new("There is no consent service."));
    }
}
