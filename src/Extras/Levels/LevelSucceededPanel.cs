namespace _Game.Scripts;

/// <summary>Hears the button of <see cref="LevelSucceededPanel"/>.</summary>
public interface ILevelSucceededPanel
{
    void LevelSucceededPanelNextButtonTapped(LevelSucceededPanel panel);
}

/// <summary>The panel at the end of a level that was won.</summary>
public sealed class LevelSucceededPanel : Panel
{
    public ILevelSucceededPanel listener = null!;
    public UiText levelText = null!;

    public void UpdateLevelText(string text) => levelText.Text = text;

    public void NextButtonTapped() => listener.LevelSucceededPanelNextButtonTapped(this);
}
