using _Game.Scripts;
using PlovikStudio.Managers.Scene;
using Quenvar.Engine;

namespace Quenvar.Places;

/// <summary>All scenes by number, and which of them are places to be.</summary>
public static class SceneList
{
    public const int Splash = 0, Managers = 1, Laundry = 2, Map = 3;

    public static readonly (string Name, SceneBuilder Build)[] All =
    [
        ("Splash", SplashScene.Build),
        ("Managers", ManagersScene.Build),
        ("Laundry", LaundryScene.Build),
        ("Map", MapScene.Build),
    ];

    /// <summary>The laundry comes first: it stands in for scenes that are missing.</summary>
    public static readonly SceneContainer[] Businesses =
    [
        new(Laundry, SceneType.Laundry, "laundry"),
        new(Map, SceneType.SceneSelection, "map"),
    ];
}
