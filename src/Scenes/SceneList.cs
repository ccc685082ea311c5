namespace Quenvar.SceneBuilders;

/// <summary>All scenes by number, and which of them are businesses.</summary>
public static class SceneList
{
    public const int SplashIndex = 0, ManagersIndex = 1, LaundryIndex = 2;

    static readonly Business[] BusinessesWithScene = [.. Businesses.All.Where(business => business.Build is not null)];

    public static readonly (string Name, SceneBuilder Build)[] All =
    [
        ("Splash", WithWiringCheck(SplashScene.Build)),
        ("Managers", WithWiringCheck(ManagersScene.Build)),
        .. BusinessesWithScene.Select(business => (business.Key, WithWiringCheck(business.Build!))),
    ];

    /// <summary>The scenes of the businesses. The laundry comes first: it stands in for scenes that are missing.</summary>
    public static readonly SceneContainer[] BusinessScenes =
        [.. BusinessesWithScene.Select((business, i) => new SceneContainer(LaundryIndex + i, business.Type, business.Key))];

    static SceneBuilder WithWiringCheck(SceneBuilder build)
    {
        return Build;

        IEnumerable<float> Build(LoadedScene scene)
        {
            foreach (float progress in build(scene)) yield return progress;
            scene.WhenBuilt(() => WiringCheck.LogMissingFields(scene));
        }
    }
}
