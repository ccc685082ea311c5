namespace PlovikStudio.Ads;

/// <summary>A bottle of soap, which the claim afterwards fills.</summary>
public sealed class DetergentBreak : FadingBreak
{
    protected override float ShowSeconds => 2;
}
