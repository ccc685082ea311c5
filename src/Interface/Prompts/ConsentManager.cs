namespace PlovikStudio.Ads;

/// <summary>The questions and notices about the player's data that the settings panel can ask for.</summary>
public enum ConsentDialogType { TermsOfService, Gdpr }

/// <summary>
/// Shows what becomes of the player's data, and asks whether advertisements may be personal. Opened by the settings panel, and at a first start
/// before a server hears anything. Created in the splash scene for that, and survives the loads.
/// </summary>
public sealed class ConsentManager : PlovikStudio.Utilities.Singleton<ConsentManager>
{
    const string PersonalAdsKey = "AdsPersonalization", FlowKey = "DidConsentFlowStartedBefore";

    public Popup termsDialog = null!, gdprDialog = null!;
    public SwitchToggle personalAdsToggle = null!;

    static ConsentManager() => Statics.OnReset(() => OnGdprConsentChanged = null);

    /// <summary>Raised with the player's answer about personal advertisements, when its dialog has closed.</summary>
    public static event Action<bool>? OnGdprConsentChanged;

    public static bool IsPersonalizedAdsConsentGiven => Preferences.GetInt(PersonalAdsKey, 1) == 1;

    /// <summary>Whether there are rules here by which players must be asked. The service layer isn't asked for it: that would start it.</summary>
    public static bool IsGdprApplicable => OutsideServices.Current.NativeSide is { } native && native.HasSupportedCmp();

    /// <summary>Whether the terms were shown once.</summary>
    public static bool IsTermsOfServiceAccepted => Preferences.GetInt(FlowKey) != 0;

    /// <summary>Whether one of the dialogs is open.</summary>
    public bool IsShowing => termsDialog.state == Popup.State.Showing || gdprDialog.state == Popup.State.Showing;

    /// <summary>At a first start, asks or informs the player, whichever is due. Asks again later only if forced to.</summary>
    public void StartFlow(bool forceGdpr)
    {
        if (forceGdpr) OnSettingsClick((int)ConsentDialogType.Gdpr);
        if (forceGdpr || IsTermsOfServiceAccepted) return;
        if (IsGdprApplicable) OnSettingsClick((int)ConsentDialogType.Gdpr);
        else termsDialog.Show();
        Preferences.SetInt(FlowKey, 1);
        Preferences.Flush();
    }

    /// <summary>Opens the dialog that the settings ask for. Ignored while one shows.</summary>
    public void OnSettingsClick(int dialogNumber)
    {
        if (IsShowing) return;
        switch ((ConsentDialogType)dialogNumber)
        {
            case ConsentDialogType.TermsOfService when Quenvar.Common.Settings.Current.PrivacyPage is { Length: > 0 } page:
                App.OpenAddress(page);
                break;
            case ConsentDialogType.TermsOfService:
                termsDialog.Show();
                break;
            case ConsentDialogType.Gdpr:
                personalAdsToggle.IsOn = IsPersonalizedAdsConsentGiven;
                gdprDialog.Show();
                break;
            default: throw new ArgumentOutOfRangeException(nameof(dialogNumber));
        }
    }

    protected override void OnStart() => gdprDialog.onWillHide += KeepAnswer;

    void KeepAnswer()
    {
        Preferences.SetInt(PersonalAdsKey, personalAdsToggle.IsOn ? 1 : 0);
        Preferences.Flush();
        OnGdprConsentChanged.Raise(IsPersonalizedAdsConsentGiven);
    }
}
