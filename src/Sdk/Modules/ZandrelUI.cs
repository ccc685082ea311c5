namespace ZandrelSDK;

/// <summary>The service layer's own screen, above all of the game's. Made when something has to be shown there.</summary>
public sealed class ZandrelUI : MonoSingleton<ZandrelUI>
{
    const int SortingOrder = 1000;

    /// <summary>Makes the view for a lost connection, given the place for it and its order on the screen. Set before anything is shown.</summary>
    public static Func<SceneObject, int, OfflineView> BuildOfflineView { get; set; } = null!;

    public OfflineView OfflineView { get; private set; } = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        OfflineView = BuildOfflineView(Object, SortingOrder);
    }
}
