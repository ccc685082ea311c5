namespace PlovikStudio.Ads;

/// <summary>Time for a cup of tea.</summary>
public sealed class AdBreakUI : FadingBreak
{
    protected override float ShowSeconds => 1.3f;
}
