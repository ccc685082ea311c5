namespace PlovikStudio.Ads;

/// <summary>Lets an ad break begin without an announcement.</summary>
public sealed class NoneBreak : AdBreaker
{
    public override IEnumerator Show()
    {
        yield return Wait.EndOfFrame;
    }

    public override void Hide() { }
}
