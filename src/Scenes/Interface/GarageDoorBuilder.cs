namespace Quenvar.SceneBuilders;

/// <summary>Builds the door of a garage, which covers the screen on the way to the car wash and back.</summary>
static class GarageDoorBuilder
{
    /// <summary>How many slats the door has, which is enough for the highest screen, and how many windows on either side of the middle.</summary>
    const int SlatCount = 24, WindowsPerSide = 4;
    const float SlatHeight = 160, EdgeHeight = 90, WindowSize = 380, WindowDistance = 470;

    static readonly Tone SlatBlue = new(0xB9EAFF, 0x8AD3F7, 0x62B4E3);

    /// <summary>What is seen through the windows, from the middle outwards; the lower row begins with the third.</summary>
    static readonly Picture[] Goods = [Icons.Car, Icons.Soap, Icons.Tire, Icons.Paint];

    /// <param name="parent">Parent of the door's layer.</param>
    /// <param name="progress">Raised with the share of the scene change that is done.</param>
    public static GarageDoorHandler Add(SceneObject? parent, FloatEvent progress)
    {
        var layer = Elements.AddLayer("GarageDoor", SceneChangeDoorBuilder.SortingOrder, parent);
        var door = Elements.AddBox(layer.Object, new BoxLook(Style.Stone.Bottom), "Door").Fill();
        door.TakesPointer = true;
        AddSlats(door.Object);
        for (int i = -WindowsPerSide; i <= WindowsPerSide; i++)
        {
            AddWindow(door.Object, i, 540, Goods[Math.Abs(i) % Goods.Length]);
            AddWindow(door.Object, i, -520, Goods[(Math.Abs(i) + 2) % Goods.Length]);
        }
        Scenes.Create("Bubbles", door.Object, made => made.Add<UiBubbles>().Fill());
        var stripes = new BoxLook(Style.Yellow.Top, Style.Yellow.Bottom, Style.Ink) { BorderWidth = 8, StripeWidth = 110 };
        StretchAcross(Elements.AddBox(door.Object, stripes, "Edge"), 0, EdgeHeight);
        var enamel = new BoxLook(Style.Blue.Top, Style.Blue.Bottom, Rgba.White) { Radius = Style.PanelRadius, BorderWidth = 14 }.Raised(12, 18);
        var badge = Elements.AddBox(door.Object, enamel, "Badge").Place(Anchor.Middle, 0, 60, 960, 380);
        Elements.AddText(badge.Object, "CAR WASH", Style.Outlined(158, Style.Blue.Lip)).Fill(40, 20, 40, 20);
        var gauge = Gauges.AddLoadingBar(door.Object, Style.Yellow);
        gauge.Ground.Place(Anchor.Middle, 0, -230, 640, 96);
        gauge.Ground.Object.Add<FloatEventListener>(it => it.gameEvent = progress).eventResponse.Add(share => gauge.Fill.FillShare = share);
        door.Object.Active = false;
        return layer.Object.Add<GarageDoorHandler>(garage => garage.parent = door.Rect);
    }

    static void AddSlats(SceneObject door)
    {
        const float gap = 4;
        for (int i = 0; i < SlatCount; i++)
        {
            var slat = (i % 2 == 0 ? Style.White : SlatBlue).Box with { Radius = 22, LipHeight = 16, Shine = 6 };
            StretchAcross(Elements.AddBox(door, slat, "Slat"), EdgeHeight + i * SlatHeight, SlatHeight - gap);
        }
    }

    static void AddWindow(SceneObject door, int number, float height, Picture goods)
    {
        var glass = new BoxLook(0xE9FBFF, 0x8FDDF7, Rgba.White) { Radius = Style.PillRadius, BorderWidth = 22 }.Raised(10, 14, 0.25f);
        var window = Elements.AddBox(door, glass, "Porthole").Place(Anchor.Middle, number * WindowDistance, height, WindowSize, WindowSize);
        Elements.AddIcon(window.Object, goods).Place(Anchor.Middle, 0, 0, WindowSize * 0.66f, WindowSize * 0.66f);
    }

    static void StretchAcross(UiImage part, float bottom, float height)
    {
        part.Rect.AnchorMin = Vector2.Zero;
        part.Rect.AnchorMax = new(1, 0);
        part.Rect.OffsetMin = new(0, bottom);
        part.Rect.OffsetMax = new(0, bottom + height);
    }
}
