namespace PlovikStudio.Utilities.AppVersionChecker;

/// <summary>A popup whose texts and icon come from the configuration.</summary>
public sealed class DefaultPopup : Popup
{
    public UiText title = null!, description = null!;
    public UiImage icon = null!;
}
