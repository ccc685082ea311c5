namespace _Game.Scripts;

/// <summary>Hears the buttons of the testers' panel.</summary>
public interface IEditorPanel
{
    void EditorPanelLoadLevelButtonTapped(EditorPanel panel, int levelIdx);

    void EditorPanelCloseButtonTapped(EditorPanel panel);
}

/// <summary>The testers' panel. Its scene binds the buttons to the methods here.</summary>
public sealed class EditorPanel : Panel
{
    public IEditorPanel listener = null!;

    public void LoadLevelButtonTapped(int levelIdx) => listener.EditorPanelLoadLevelButtonTapped(this, levelIdx);

    public void CloseButtonTapped() => listener.EditorPanelCloseButtonTapped(this);
}
