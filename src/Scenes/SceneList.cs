namespace Quenvar.Places;

/// <summary>All scenes by number, and which of them are destinations.</summary>
public static class SceneList
{
    public const int SplashIndex = 0, ManagersIndex = 1, LaundryIndex = 2;

    static readonly Destination[] DestinationsWithScene = [.. Destinations.All.Where(destination => destination.Build is not null)];

    public static readonly (string Name, SceneBuilder Build)[] All =
    [
        ("Splash", WithWiringCheck(SplashScene.Build)),
        ("Managers", WithWiringCheck(ManagersScene.Build)),
        .. DestinationsWithScene.Select(destination => (destination.Key, WithWiringCheck(destination.Build!))),
    ];

    /// <summary>The scenes of the destinations. The laundry comes first: it stands in for scenes that are missing.</summary>
    public static readonly SceneContainer[] DestinationScenes =
        [.. DestinationsWithScene.Select((destination, i) => new SceneContainer(LaundryIndex + i, destination.Type, destination.Key))];

    static SceneBuilder WithWiringCheck(SceneBuilder build)
    {
        return Build;

        IEnumerable<float> Build(LoadedScene scene)
        {
            foreach (float progress in build(scene)) yield return progress;
            WiringCheck.LogMissingFields(scene);
        }
    }
}
