/*
 * Builds two covers for a scene change: a pair of doors with a sign and a loading bar, and a
 * single garage door. Each gets a layer of its own under the given parent, with a panel that
 * starts hidden and takes the pointer. The handler component sits on the layer and is handed the
 * pieces it works with. Both halves of the door pair carry a laundry and a carpet look, made by
 * Half in a fixed order that CreateDoors relies on.
 */
using _Game.Scripts;
using Quenvar.Art;
using Quenvar.Engine;

namespace Quenvar.Places;

/// <summary>Builds what covers the screen between two scenes.</summary>
static class ChangeDoors
{
    const int Order = 800;

    static readonly BoxLook
        LaundryDoor = new(Style.Blue.Top, Style.Blue.Bottom, Style.Blue.Lip) { Border = 10 },
        CarpetDoor = new(Style.Yellow.Top, Style.Yellow.Bottom, Style.Yellow.Lip) { Border = 10 },
        GarageDoor = new(Style.Stone.Top, Style.Stone.Bottom, Style.Stone.Lip) { Border = 10, Stripes = 90 };

    public static UIDoorHandler CreateDoors(SceneObject parent)
    {
        var layer = Looks.Layer("Doors", Order, parent);
        var overlay = Looks.Box(layer.Object, new BoxLook(Rgba.Clear), "Overlay").Fill();
        overlay.TakesPointer = true;
        // The left door lies on top, because the sign hangs on it and leaves with it.
        var (right, left) = (Half(overlay.Object, "Right", 0.5f), Half(overlay.Object, "Left", 0));
        var sign = Looks.Box(left.Object, new BoxLook(Style.Paper, Style.Card, Style.Ink) { Radius = Style.PanelRadius, Border = 8 }.Raised(), "Sign")
            .Place(Spot.Right, 0, 160, 560, 300);
        var text = Looks.Text(sign.Object, "", Style.Title.At(90), wraps: true).Fill(20, 20, 20, 20);
        var gauge = Looks.Gauge(overlay.Object, Style.Green, isStriped: true);
        gauge.Ground.Place(Spot.Middle, 0, -120, 560, gauge.Ground.Rect.Height);
        // Hides the overlay alone: the layer above it, which carries the handler, stays active.
        overlay.Object.Active = false;
        return layer.Object.Add<UIDoorHandler>(doors =>
        {
            (doors.parent, doors.leftDoor, doors.rightDoor) = (overlay.Rect, left, right);
            (doors.sign, doors.signText, doors.fill) = (sign.Rect, text, gauge.Fill);
            doors.loadingBar = gauge.Ground.Object.Add<UiGroup>();
            // Picks the looks by child index: Half adds the laundry door first and the carpet door
            // second. The sign joins the left half only afterwards, so it takes index 2 and leaves
            // these two alone.
            doors.laundryLook = [left.Object.Child(0), right.Object.Child(0)];
            doors.carpetLook = [left.Object.Child(1), right.Object.Child(1)];
        });
    }

    public static GarageDoorHandler CreateGarageDoor(SceneObject parent)
    {
        var layer = Looks.Layer("GarageDoor", Order, parent);
        var door = Looks.Box(layer.Object, GarageDoor, "Door").Fill();
        door.TakesPointer = true;
        door.Object.Active = false;
        return layer.Object.Add<GarageDoorHandler>(garage => garage.parent = door.Rect);
    }

    /// <summary>One half of the screen, with the door of each business.</summary>
    static UiRect Half(SceneObject parent, string name, float from)
    {
        // The anchors give each half its width: 0 spans 0 to 0.5 of the parent, 0.5 spans 0.5 to
        // 1.
        var half = Looks.Holder(parent, name);
        (half.AnchorMin, half.AnchorMax) = (new(from, 0), new(from + 0.5f, 1));
        (half.OffsetMin, half.OffsetMax) = (default, default);
        Looks.Box(half.Object, LaundryDoor, "Laundry").Fill();
        Looks.Box(half.Object, CarpetDoor, "Carpet").Fill();
        return half;
    }
}
