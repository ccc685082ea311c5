namespace Quenvar.Places;

/// <summary>All scenes by number, and which of them are places to be.</summary>
public static class SceneList
{
    public const int Splash = 0, Managers = 1, Laundry = 2;

    static readonly Business[] Built = [.. Businesses.All.Where(business => business.Build is not null)];

    public static readonly (string Name, SceneBuilder Build)[] All =
    [
        ("Splash", Checked(SplashScene.Build)),
        ("Managers", Checked(ManagersScene.Build)),
        .. Built.Select(business => (business.Key, Checked(business.Build!))),
    ];

    /// <summary>The scenes in which one can be. The laundry comes first: it stands in for scenes that are missing.</summary>
    public static readonly SceneContainer[] Places = [.. Built.Select((business, i) => new SceneContainer(Laundry + i, business.Type, business.Key))];

    static SceneBuilder Checked(SceneBuilder build)
    {
        return Build;

        IEnumerable<float> Build(LoadedScene scene)
        {
            foreach (float progress in build(scene)) yield return progress;
            Wiring.Check(scene);
        }
    }
}
