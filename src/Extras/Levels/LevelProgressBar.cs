namespace _Game.Scripts;

/// <summary>How far the player is between this level and the next. Its owner tells it.</summary>
public sealed class LevelProgressBar : Component
{
    const float MinFillShare = 0.06f, MaxFillShare = 0.94f;

    public UiText currentLevelIndexText = null!, nextLevelIndexText = null!;
    public UiSlider slider = null!;

    public void UpdateLevelIndex(int displayingLevelIndex)
    {
        currentLevelIndexText.Text = $"{displayingLevelIndex}";
        nextLevelIndexText.Text = $"{displayingLevelIndex + 1}";
    }

    /// <summary>Fills the bar up to a share from 0 to 1, but always leaves room for its round ends.</summary>
    public void UpdateProgressBar(float newProgress) => slider.Value = Math.Clamp(newProgress, MinFillShare, MaxFillShare);
}
