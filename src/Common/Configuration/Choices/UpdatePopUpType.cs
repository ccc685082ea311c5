/*
 * Lists the looks of an update message; WithIcon is zero, the default.
 */
namespace PlovikStudio.RemoteConfigs;

public enum UpdatePopUpType
{
    WithIcon,
    WithoutIcon,
    WithoutIconSideHeader,
    Native,
}
