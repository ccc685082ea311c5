namespace PlovikStudio.Ads;

/// <summary>Announces an ad break as time for a cup of tea.</summary>
public sealed class AdBreakUI : FadingAdAnnouncement
{
    protected override float ShowSeconds => 1.3f;
}
