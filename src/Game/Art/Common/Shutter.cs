using System.Numerics;
using Quenvar.Engine;

namespace Quenvar.Art;

/// <summary>
/// The shutter before a shop, with a striped awning over it and, as long as the shop can't be had, a padlock. Faces +z from the wall at
/// z = 0. Its owner opens it: the slats roll up below the awning.
/// </summary>
public sealed class Shutter : Component
{
    const float Seconds = 0.9f, Rolled = 0.07f;
    const int SlatCount = 8;

    /// <summary>One unit wide, and one unit long from the origin towards -z. The last slat is the dark handle.</summary>
    static readonly MeshData Slats = Shape.Model(slats =>
    {
        slats.Paint(Dye.Main, 0.75f).At(0, 0, -0.5f).Tile(1, 1, 0.01f);
        for (int i = 0; i < SlatCount; i++)
            (i < SlatCount - 1 ? slats.Paint(Dye.Main, i % 2 == 0 ? 1 : 0.93f) : slats.Paint(Palette.Ink))
                .At(0, 0.05f, -(i + 0.5f) / SlatCount).Tile(0.98f, 0.94f / SlatCount, 0.02f);
    }, stands: false);

    SceneObject _slats = null!, _padlock = null!;

    public bool IsOpen
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            _padlock.Active = !value;
            _slats.ScaleTo(new Vector3(1, 1, value ? Rolled : 1), Seconds).Ease(value ? Ease.InOutSine : Ease.OutBounce);
        }
    }

    public static Shutter Build(SceneObject place, float width, float height, uint colour)
    {
        place.Put(Frame(width, height, colour), name: "Frame");
        return place.Add<Shutter>(shutter =>
        {
            shutter._slats = Hang(place, new(0, height, 0.1f), width, height, Palette.Mix(colour, Palette.White, 0.35f), 180);
            shutter._padlock = place.Put(LockedRoom.Padlock, 0, height * 0.36f, 0.3f, name: "Padlock");
        });
    }

    /// <summary>Hangs up slats alone, facing -z. They roll up as the third number of their scale goes from one to nearly nothing.</summary>
    public static SceneObject Hang(SceneObject parent, Vector3 top, float width, float height, uint colour, float yaw = 0)
    {
        var door = parent.Marker("Slats", top, new(-90, yaw, 0));
        door.Put(Slats).Dyed(colour).LocalScale = new(width, 1, height);
        return door;
    }

    static MeshData Frame(float width, float height, uint colour) => Shape.Model(frame =>
    {
        frame.Paint(Palette.White);
        foreach (int side in Clay.Sides) frame.At(side * (width / 2 + 0.08f), height / 2, 0.1f).Box(0.2f, height, 0.26f, 0.06f);
        frame.At(0, height + 0.12f, 0.14f).Box(width + 0.4f, 0.34f, 0.36f, 0.1f);
        // Behind it the light is on.
        frame.Paint(0xFFE9A6, glow: 0.35f).At(0, height / 2, -0.01f).Box(width, height, 0.06f, 0.01f, 1)
            .Paint(colour).At(0, 0.2f, 0.02f).Box(width, 0.4f, 0.08f, 0.02f, 1).Paint(Palette.White);
        for (int i = 0; i < 3; i++) frame.At((i - 1) * width / 4, height / 2, 0.02f).Box(0.07f, height, 0.07f, 0.02f, 1);
        int stripes = (int)MathF.Round((width + 0.5f) / 0.42f) / 2 * 2 + 1;
        float each = (width + 0.5f) / stripes;
        for (int i = 0; i < stripes; i++)
        {
            float x = (i - (stripes - 1) / 2f) * each;
            frame.Paint(i % 2 == 0 ? colour : Palette.White).At(x, height + 0.26f, 0.44f, 0, 0.6f).Box(each, 0.08f, 0.66f, 0.03f, 1)
                .At(x, height + 0.06f, 0.72f, 0, MathF.PI / 2).Lathe((0, 0.035f), (each / 2, 0.035f), (each / 2, -0.035f));
        }
    });
}
