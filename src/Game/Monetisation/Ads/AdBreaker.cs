namespace PlovikStudio.Ads;

/// <summary>A screen that announces a break, so that it doesn't cut into the play. The ads manager shows it before and hides it after.</summary>
public abstract class AdBreaker : Component
{
    /// <summary>The break begins when this is over.</summary>
    public abstract IEnumerator Show();

    public abstract void Hide();
}

/// <summary>Time for a cup of tea.</summary>
public sealed class AdBreakUI : FadingBreak
{
    protected override float ShowSeconds => 1.3f;
}

/// <summary>A bottle of soap, which the claim afterwards fills.</summary>
public sealed class DetergentBreak : FadingBreak
{
    protected override float ShowSeconds => 2;
}

/// <summary>No announcement.</summary>
public sealed class NoneBreak : AdBreaker
{
    public override IEnumerator Show()
    {
        yield return Wait.EndOfFrame;
    }

    public override void Hide() { }
}
