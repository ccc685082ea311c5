/*
 * Builds a bar on a panel that turns to the viewer, and returns the ProgressUI that holds the
 * content and the fill.
 */
using System.Numerics;
using PlovikStudio.ArcadeIdleSystem.Zones;
using Quenvar.Art;

namespace Quenvar.Places;

/// <summary>Puts bars over things that take time.</summary>
static class ProgressProps
{
    /// <summary>Hidden until its owner shows it.</summary>
    public static ProgressUI AddBar(SceneObject parent, Vector3 place, Tone tone, Picture? icon = null) => Scenes.Create("Progress", parent, made =>
    {
        const float width = 210, height = 44;
        made.LocalPosition = place;
        var content = made.Marker("Content", Vector3.Zero);
        var panel = content.Add<WorldPanel>(it =>
        {
            // 210 + 44 = 254 wide and 44 * 1.8 = 79.2 high, which leaves room for the icon, as
            // that is 44 * 1.6 = 70.4 high.
            it.IsBillboard = true;
            it.Size = new(width + height, height * 1.8f);
        });
        var gauge = Gauges.Bar(panel.Content, tone, height: height);
        gauge.Ground.Place(Spot.Middle, 0, 0, width, height);
        gauge.Ground.Box = Gauges.Dark;
        if (icon is not null) Looks.Icon(gauge.Ground.Object, icon, isSticker: true).Place(Spot.Left, 0, 0, height * 1.6f, height * 1.6f);
        // Hides the content alone: the ProgressUI sits on the parent, which stays active.
        content.Active = false;
        return made.Add<ProgressUI>(bar =>
        {
            bar.content = content;
            bar.fillBarImage = gauge.Fill;
        });
    });
}
