namespace _Game.Scripts;

/// <summary>Hears the buttons of the testers' panel.</summary>
public interface IEditorPanel
{
    void EditorPanelLoadLevelButtonTapped(EditorPanel panel, int levelIdx);

    void EditorPanelCloseButtonTapped(EditorPanel panel);
}

/// <summary>Has values that testers may see. The panel finds it by itself whenever it opens.</summary>
public interface IEditorPanelSetter
{
    void SetEditorPanelValues(EditorPanel panel);
}

/// <summary>Takes values back from the testers' panel. A row that wasn't changed is to be left alone.</summary>
public interface IEditorPanelGetter
{
    void GetEditorPanelValues(EditorPanel panel);
}

/// <summary>Hears of every change in the testers' panel. It is found when there is one, so that players' games hold no list of these.</summary>
public interface IEditorPanelListener
{
    void OnEditorPanelChange(object? changed);
}
