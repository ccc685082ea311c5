namespace PlovikStudio.Ads;

/// <summary>Announces an ad break with a bottle of soap, which the claim afterwards fills.</summary>
public sealed class DetergentBreak : FadingAdBreak
{
    protected override float ShowSeconds => 2;
}
