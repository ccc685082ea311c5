using Quenvar.Engine;

namespace Quenvar.Art;

/// <summary>What makes an offer tempting.</summary>
public static partial class Looks
{
    static readonly BoxLook Sky = new(0x93E4FF, 0x4AA6F5, 0x7CCBE8) { Radius = 40, Shine = -5 };

    /// <summary>A picture before a sky with slowly turning rays.</summary>
    public static ShowcaseParts Showcase(SceneObject parent, Picture? picture, float size)
    {
        var ground = Box(parent, Sky, "Showcase");
        var inside = Holder(ground.Object, "Light");
        inside.Fill(6, 6, 6, 6);
        inside.Object.Add<UiMask>();
        Rays(inside.Object, 0.34f).Place(Spot.Middle, 0, 0, 1300, 1300);
        return new(ground, Icon(ground.Object, picture, size).Place(Spot.Middle, 0, 0, size, size));
    }
}

/// <summary>A picture on show; more may be put on the ground beside it.</summary>
public sealed record ShowcaseParts(UiImage Ground, UiImage Icon);
