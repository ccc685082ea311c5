namespace PlovikStudio.RemoteConfigs;

/// <summary>What players of a version older than the listed one are told.</summary>
public class AppVersionGroup
{
    public UpdateType updateType;
    public UpdatePopUpType updatePopupType;
    public string? title;
    public string? message;
    public string? imageUrl;
}
