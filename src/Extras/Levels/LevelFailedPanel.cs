namespace _Game.Scripts;

/// <summary>Hears the button of <see cref="LevelFailedPanel"/>.</summary>
public interface ILevelFailedPanel
{
    void LevelFailedPanelTryAgainButtonTapped(LevelFailedPanel panel);
}

/// <summary>The panel at the end of a lost level.</summary>
public sealed class LevelFailedPanel : Panel
{
    public ILevelFailedPanel listener = null!;
    public UiText levelText = null!;

    public void UpdateLevelText(string text) => levelText.Text = text;

    public void TryAgainButtonTapped() => listener.LevelFailedPanelTryAgainButtonTapped(this);
}
