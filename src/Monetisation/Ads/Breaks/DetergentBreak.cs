namespace PlovikStudio.Ads;

/// <summary>Announces an ad break with a bottle of soap, which the claim afterwards fills.</summary>
public sealed class DetergentBreak : FadingAdAnnouncement
{
    protected override float ShowSeconds => 2;
}
