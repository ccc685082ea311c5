/*
 * Lists the kinds of update; None is zero, the default.
 */
namespace PlovikStudio.RemoteConfigs;

public enum UpdateType
{
    None,
    Soft,
    Hard,
    Hidden,
}
