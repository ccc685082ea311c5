namespace Quenvar.SceneBuilders;

/// <summary>Builds the scene that stands in for the whole game while there is a saved one that can't be opened.</summary>
public static class UnreadableSaveScene
{
    public static IEnumerable<float> Build(LoadedScene scene)
    {
        FileWindows.CreateUnreadableSaveScreen();
        yield return 1;
    }
}
