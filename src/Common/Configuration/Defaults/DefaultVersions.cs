/*
 * Builds the fallback table of app versions, each with its kind of update.
 */
namespace Quenvar.Common;

/// <summary>The versions that players are told about without configuration.json.</summary>
static class DefaultVersions
{
    /// <summary>
    /// Rows aren't sorted by version: 2.18.0 stands before 2.17.6. Only the Hard one sets a popup
    /// type.
    /// </summary>
    public static OrderedDictionary<string, AppVersionGroup> List() => new()
    {
        ["1.0.0"] = new() { updateType = UpdateType.Hidden, message = "", imageUrl = "" },
        ["2.18.0"] = new() { updateType = UpdateType.Soft, message = "", imageUrl = "" },
        ["2.17.6"] = new() { updateType = UpdateType.Hard, updatePopupType = UpdatePopUpType.WithIcon, title = "", message = "", imageUrl = "" },
    };
}
