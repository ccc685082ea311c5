namespace PlovikStudio.Ads;

/// <summary>No announcement.</summary>
public sealed class NoneBreak : AdBreaker
{
    public override IEnumerator Show()
    {
        yield return Wait.EndOfFrame;
    }

    public override void Hide() { }
}
