namespace _Game.Scripts;

/// <summary>Hears the button of <see cref="LevelFailedPanel"/>.</summary>
public interface ILevelFailedPanel
{
    void LevelFailedPanelTryAgainButtonTapped(LevelFailedPanel panel);
}

/// <summary>Hears the button of <see cref="LevelSucceededPanel"/>.</summary>
public interface ILevelSucceededPanel
{
    void LevelSucceededPanelNextButtonTapped(LevelSucceededPanel panel);
}

/// <summary>Owns a <see cref="TutorialPanel"/>.</summary>
public interface ITutorialPanel;

/// <summary>Holds what teaches a level.</summary>
public sealed class TutorialPanel : Panel
{
    public ITutorialPanel? listener;
}

/// <summary>The end of a lost level.</summary>
public sealed class LevelFailedPanel : Panel
{
    public ILevelFailedPanel listener = null!;
    public UiText levelText = null!;

    public void UpdateLevelText(string text) => levelText.Text = text;

    public void TryAgainButtonTapped() => listener.LevelFailedPanelTryAgainButtonTapped(this);
}

/// <summary>The end of a level that was won.</summary>
public sealed class LevelSucceededPanel : Panel
{
    public ILevelSucceededPanel listener = null!;
    public UiText levelText = null!;

    public void UpdateLevelText(string text) => levelText.Text = text;

    public void NextButtonTapped() => listener.LevelSucceededPanelNextButtonTapped(this);
}

/// <summary>How far the player is between this level and the next. Its owner tells it.</summary>
public sealed class LevelProgressBar : Component
{
    const float Least = 0.06f, Most = 0.94f;

    public UiText currentLevelIndexText = null!, nextLevelIndexText = null!;
    public UiSlider slider = null!;

    public void UpdateLevelIndex(int displayingLevelIndex)
    {
        currentLevelIndexText.Text = $"{displayingLevelIndex}";
        nextLevelIndexText.Text = $"{displayingLevelIndex + 1}";
    }

    /// <summary>Leaves room for the round ends.</summary>
    public void UpdateProgressBar(float newProgress) => slider.Value = Math.Clamp(newProgress, Least, Most);
}
