namespace PlovikStudio.Utilities.Extensions;

/// <summary>Tells screens of a tablet's size and shape from those of phones.</summary>
public static class DeviceTypeChecker
{
    const float MaxPhoneInches = 6.5f;
    const int MinPhoneAspectRatio = 2;

    public static float DeviceDiagonalSizeInInches() =>
        MathF.Sqrt(Screen.Width * Screen.Width + Screen.Height * Screen.Height) / Screen.DotsPerInch;

    /// <summary>
    /// Whether the screen is a tablet's. The ratio is cut to a whole number: a long side of less than twice the short one counts as 1.
    /// </summary>
    public static bool IsTablet()
    {
        int aspectRatio = Math.Max(Screen.Width, Screen.Height) / Math.Min(Screen.Width, Screen.Height);
        return DeviceDiagonalSizeInInches() > MaxPhoneInches && aspectRatio < MinPhoneAspectRatio;
    }
}
