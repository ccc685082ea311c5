using Quenvar.Art.Laundry;
using static Quenvar.SceneBuilders.LaundryPlan;

namespace Quenvar.SceneBuilders;

/// <summary>Builds what comes and goes with the themes: balloons and bunting, pumpkins and ghosts.</summary>
static class LaundryThemeBuilder
{
    const float BalloonDistance = DoorwayWidth / 2 + 0.35f;

    /// <param name="hall">The hall. What stands there is seen from the house's origin.</param>
    /// <param name="windows">x of the windows along the wall at the back.</param>
    public static void Add(SceneObject hall, float[] windows)
    {
        AddTheme(hall, EnvironmentTypes.Barbie, host =>
        {
            // Where they hide nobody who waits.
            AddBalloons(host, new(Left, WallModels.LowHeight - 0.5f, WayInZ + BalloonDistance));
            foreach (int side in Sides.Both) AddBalloons(host, new(WayOutX + side * BalloonDistance, 0, Front - 1.8f));
            host.Put(ThemeModels.MakeBunting(Right - Left), Left, WallModels.FullHeight, Back - WallModels.Thickness / 2 - 0.08f, name: "Bunting");
        });
        AddTheme(hall, EnvironmentTypes.Halloween, host =>
        {
            foreach (float x in windows) AddGhost(host, x + 0.5f, 1.7f, Back - WallModels.Thickness / 2);
        });
    }

    /// <summary>Adds boxes of flowers along x, as many as fit between two points; at Halloween pumpkins grow there.</summary>
    public static void AddFlowersOrPumpkins(SceneObject parent, float from, float to, float z)
    {
        var flowers = parent.AddFlowers(from, to, z);
        AddTheme(parent, EnvironmentTypes.Halloween, host =>
        {
            foreach (var box in flowers) host.PutAt(ThemeModels.PumpkinBox, box.LocalPosition, 180, name: "Pumpkins");
        }, flowers);
    }

    /// <summary>Decorates the low wall that stands until the laundry is made larger, from an x on.</summary>
    public static void DecorateWall(SceneObject wall, float left, float length)
    {
        float z = -WallModels.Thickness / 2 - 0.08f;
        AddTheme(wall, EnvironmentTypes.Barbie, host => host.Put(ThemeModels.MakeBunting(length), left, WallModels.LowHeight, z, name: "Bunting"));
        AddTheme(wall, EnvironmentTypes.Halloween, host =>
        {
            foreach (float share in new[] { 0.34f, 0.62f }) AddGhost(host, left + length * share, WallModels.LowHeight + 0.3f, z);
        });
    }

    static void AddTheme(SceneObject parent, EnvironmentTypes theme, Action<SceneObject> fill, List<SceneObject>? hidden = null) =>
        Scenes.Create($"{theme} theme", parent, made =>
        {
            var decorations = Scenes.Create("Things", made);
            fill(decorations);
            made.Add<EnvironmentModelOpener>(it =>
            {
                it.environment = BusinessBuilder.Shared.environmentController;
                it.targetType = theme;
                it.openingObjects = [decorations];
                it.closingObjects = hidden ?? [];
            });
        });

    /// <param name="host">Parent of the balloons.</param>
    /// <param name="knot">Where their strings are tied.</param>
    static void AddBalloons(SceneObject host, Vector3 knot)
    {
        foreach (var (aside, turnDegrees, colour) in new[] { (0f, 10f, 0xFF5C95u), (0.28f, 40f, 0xFFB3D4u), (-0.24f, -30f, 0xFFFFFFu) })
            host.Put(ThemeModels.Balloon, knot.X + aside, knot.Y, knot.Z, 180 + turnDegrees, 0.9f, "Balloon").Tint(colour)
                .Add<Swaying>(it => it.TiltDegrees = 5);
    }

    static void AddGhost(SceneObject host, float x, float y, float z) =>
        host.Put(ThemeModels.Ghost, x, y, z, 180, name: "Ghost").Add<Hovering>(it => it.BobHeight = 0.12f);
}
