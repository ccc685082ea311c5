namespace ZandrelSDK;

/// <summary>Shows what the server wants players to know.</summary>
public sealed class ZandrelComplianceHandler(ZandrelPlugin plugin, OpenResponse response)
{
    public OpenResponse OpenResponse { get; set; } = response;

    /// <summary>Tells a blocked player so. The way out of this dialog is out of the program.</summary>
    public void ShowBlockedPopupView()
    {
        var blocked = OpenResponse.compliance.blocked;
        if (blocked.isRequired) plugin.ShowBlockedPopupView(blocked.title, blocked.content, "", blocked.textActionButton);
    }

    /// <summary>Shows the terms of service, but only if the server requires it, unless forced.</summary>
    public void ShowTermsOfServicePopup(bool isForced)
    {
        var terms = OpenResponse.compliance.tos;
        if (isForced) terms.isRequired = true;
        if (terms.isRequired) ShowCompliancePopup(terms);
    }

    void ShowCompliancePopup(BaseComplianceData data) => plugin.ShowPopupView(PopupType.Content, data.title, data.content, data.textActionButton,
        data.privacyPolicyText, data.privacyPolicyUrl, data.termsOfServiceText, data.termsOfServiceUrl, "", "");
}
