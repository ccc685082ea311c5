namespace PlovikStudio.Ads;

/// <summary>A screen that announces an ad break, so that it doesn't cut into the play. The ads manager shows it before and hides it after.</summary>
public abstract class AdBreaker : Component
{
    /// <summary>Announces the break, which begins when this is over.</summary>
    public abstract IEnumerator Show();

    public abstract void Hide();
}
