/*
 * AddDoors builds a layer with a switched-off overlay, which AddHalf divides into a left and a
 * right half. For each business that qualifies, AddDoor stacks a front in both halves, made of
 * bays from FillBay and strips from AddAwning. The sign and the loading bar come after them, and
 * the UIDoorHandler receives references to all that it has to move, fill or switch. Bays and
 * awnings are measured outwards from the middle of the screen, so a wider screen shows more of
 * them and the leaves keep their size.
 */
namespace Quenvar.SceneBuilders;

/// <summary>Builds the doors of a shop, which cover the screen between two scenes.</summary>
public static class SceneChangeDoorBuilder
{
    /// <summary>Layer of what covers the screen between two scenes.</summary>
    public const int SortingOrder = 800;

    /// <summary>
    /// SignHeight is the board alone; with the cords above it the whole sign is 330 + 190 = 520
    /// high.
    /// </summary>
    const float SignWidth = 640, SignHeight = 330, CordHeight = 190, SignSwingSeconds = 0.12f;

    /// <summary>Width of half a narrow screen, which a door leaf fills, and how many shop windows a wider one shows beside each leaf.</summary>
    const float LeafWidth = 540;
    /// <summary>
    /// With the leaf this makes five bays of 540, so each door reaches 2700 from the middle of the
    /// screen.
    /// </summary>
    const int ShopWindowCount = 4;
    const float AwningHeight = 250;

    /// <summary>
    /// Pictures are listed from the middle of the screen outwards and start again when they run
    /// out: with three, the bays 3 and 4 show the first and the second. A list must not be empty,
    /// as the index is taken modulo its length.
    /// </summary>
    public static readonly DoorFrontLook
        Laundry = new("LAUNDRY", new(0x74D2FF, 0x3BA6F2, 0x2380CC), Style.Red,
            [Icons.BlueWasher, Icons.Cloth, Icons.PinkWasher], [Icons.PinkWasher, Icons.Shirt, Icons.BlueWasher]),
        Carpet = new("CARPET\nCARE", new(0xC8A4FF, 0x9A6BF0, 0x6A43C4), Style.Yellow,
            [Icons.CarpetBasket, Icons.CarpetShelf, Icons.Carpet], [Icons.Carpet, Icons.CarpetBasket, Icons.CarpetShelf]);

    public static UIDoorHandler AddDoors(SceneObject? parent)
    {
        var layer = Elements.AddLayer("Doors", SortingOrder, parent);
        var overlay = Elements.AddBox(layer.Object, new BoxLook(Rgba.Clear), "Overlay").Fill();
        // The clear box catches presses while the overlay is on, so they don't reach what lies
        // below.
        overlay.TakesPointer = true;
        // The left door lies on top, because the sign hangs on it and leaves with it.
        var (right, left) = (AddHalf(overlay.Object, isLeft: false), AddHalf(overlay.Object, isLeft: true));
        // Only a business with a house and without ChooseDoors gets a front here. ToList builds
        // the fronts now; left lazy, they would be added after the sign and cover it.
        var fronts = Businesses.All.Where(static each => each is { House: not null, ChooseDoors: null }).Select(business =>
        {
            var look = business.DoorLook ?? MakePlainLook(business.House!);
            return new BusinessDoorFront(business.Type, look.Sign,
                [AddDoor(left.Object, look, isLeft: true), AddDoor(right.Object, look, isLeft: false)]);
        }).ToList();
        var (sign, text) = AddSign(left.Object);
        // A child of the overlay and not of a door, so it stays in place when the doors move, and
        // lies above both.
        var gauge = Gauges.AddLoadingBar(overlay.Object, Style.Yellow);
        gauge.Ground.Place(Anchor.Middle, 0, -230, 640, 96);
        // Only the overlay is switched off. The handler sits on the layer, which stays on.
        overlay.Object.Active = false;
        return layer.Object.Add<UIDoorHandler>(doors =>
        {
            doors.parent = overlay.Rect;
            doors.leftDoor = left;
            doors.rightDoor = right;
            doors.sign = sign;
            doors.signText = text;
            doors.fill = gauge.Fill;
            // Seven swings of 0.12 seconds, 0.84 in all.
            doors.signDurations = [.. Enumerable.Repeat(SignSwingSeconds, 7)];
            doors.loadingBar = gauge.Ground.Object.Add<UiGroup>(bar => bar.Alpha = 0);
            doors.fronts = fronts;
        });
    }

    /// <summary>The look of the doors to a business that nobody has given one of its own.</summary>
    static DoorFrontLook MakePlainLook(BuildingItem house) =>
        new(house.title.ToUpperInvariant(), Style.Green, Style.Blue, [house.icon ?? Icons.Map], [house.icon ?? Icons.Map]);

    /// <summary>Adds one half of the screen.</summary>
    static UiRect AddHalf(SceneObject parent, bool isLeft)
    {
        // The left half runs from 0 to 0.5 of the parent's width, the right one from 0.5 to 1.
        // With offsets of zero they meet in the middle at any width.
        float from = isLeft ? 0 : 0.5f;
        var half = Elements.AddHolder(parent, isLeft ? "Left" : "Right");
        half.AnchorMin = new(from, 0);
        half.AnchorMax = new(from + 0.5f, 1);
        half.OffsetMin = default;
        half.OffsetMax = default;
        return half;
    }

    /// <summary>
    /// Adds the front of one business to a half. On a screen 1080 wide only the leaf fits into the
    /// half; the shop windows lie beyond its outer edge.
    /// </summary>
    static SceneObject AddDoor(SceneObject parent, DoorFrontLook look, bool isLeft)
    {
        var front = Elements.AddHolder(parent, look.Sign).Object;
        front.Find<UiRect>()!.Fill();
        var goods = isLeft ? look.LeftPictures : look.RightPictures;
        for (int i = 0; i <= ShopWindowCount; i++)
        {
            var bay = Elements.AddBox(front, look.Tone.Box with { BorderWidth = 8 }, i == 0 ? "Leaf" : "Shop window").Rect;
            // Bay 1 runs from 540 to 1080 off the middle. On the left door that becomes -1080 to
            // -540 from the half's right edge, on the right door 540 to 1080 from its left edge.
            float from = i * LeafWidth, to = from + LeafWidth;
            bay.AnchorMin = new(isLeft ? 1 : 0, 0);
            bay.AnchorMax = bay.AnchorMin with { Y = 1 };
            bay.OffsetMin = new(isLeft ? -to : from, 0);
            bay.OffsetMax = new(isLeft ? -from : to, 0);
            FillBay(bay.Object, look.Tone, goods[i % goods.Length], isLeft, isLeaf: i == 0);
        }
        AddAwning(front, look.Awning, isLeft);
        return front;
    }

    /// <summary>Fills a part of a door with its window. The leaf in the middle of the screen has a handle.</summary>
    static void FillBay(SceneObject bay, Tone tone, Picture goods, bool isLeft, bool isLeaf)
    {
        const float margin = 54, handleMargin = 70, windowBottom = 760;
        // The edges where both leaves meet are broader, for the handles.
        float innerMargin = isLeaf ? margin + handleMargin : margin;
        // The broad margin of 124 goes to the side where the leaves meet. A leaf's window is thus
        // 540 - 54 - 124 = 362 wide, any other 432, and the picture of 320 fits both.
        var (left, right) = isLeft ? (margin, innerMargin) : (innerMargin, margin);
        var glass = new BoxLook(0xE9FBFF, 0xB5EAFA, Rgba.White) { Radius = 60, BorderWidth = 18 }.Raised(8, 10, 0.2f);
        // The window stretches with the height of the screen, between 760 from the bottom and 60
        // below the awning. The panel beneath keeps its 630, from 70 to 700.
        var window = Elements.AddBox(bay, glass, "Window").Fill(left, windowBottom, right, AwningHeight + 60).Object;
        // The gleams are far longer than the window and tilted, so each gets a masked place that
        // cuts it off. They come before the goods and so lie behind them.
        foreach (var (x, width) in (ReadOnlySpan<(float, float)>)[(-70, 70), (30, 26)])
            Elements.AddBox(AddMaskedPlace(window), new BoxLook(Rgba.White.WithOpacity(0.5f)), "Gleam").Place(Anchor.Middle, x, 60, width, 1600)
                .Rect.TurnDegrees = -24;
        Elements.AddIcon(window, goods).Place(Anchor.Bottom, 0, 190, 320, 320);
        var panel = new BoxLook(
            Rgba.Blend(tone.Top, Rgba.White, 0.25f), Rgba.Blend(tone.Top, tone.Bottom, 0.4f), tone.Lip) { Radius = 44, BorderWidth = 6 };
        var lower = Elements.AddBox(bay, panel, "Panel");
        lower.Rect.AnchorMin = Vector2.Zero;
        lower.Rect.AnchorMax = new(1, 0);
        lower.Rect.OffsetMin = new(left, 70);
        lower.Rect.OffsetMax = new(-right, windowBottom - 60);
        if (!isLeaf) return;
        var brass = (Style.Yellow.Box with { Radius = Style.PillRadius, LipHeight = 10, Shine = 5 }).Raised(8, 10);
        // The handle spans 40 to 84 from the inner edge, within the margin of 124 left free for
        // it.
        Elements.AddBox(bay, brass, "Handle").Place(isLeft ? Anchor.Right : Anchor.Left, isLeft ? -62 : 62, -490, 44, 300);
    }

    /// <summary>Adds an awning to a door. Its strips are counted from the middle of the screen, where both colours meet.</summary>
    static void AddAwning(SceneObject parent, Tone tone, bool isLeft)
    {
        // Four strips of 135 to each bay, 20 in all, reach as far as the bays do.
        const int strips = 4 * (ShopWindowCount + 1);
        const float width = LeafWidth / 4;
        for (int i = 0; i < strips; i++)
        {
            // Strip 0 is coloured on the left door and white on the right one, so the colours go
            // on alternating across the middle.
            var cloth = i % 2 == 0 == isLeft ? tone.Box : Style.White.Box;
            var strip = Elements.AddBox(parent, cloth with { Radius = 60, LipHeight = 12 }, "Awning").Rect;
            strip.AnchorMin = strip.AnchorMax = new(isLeft ? 1 : 0, 1);
            strip.OffsetMin = new(isLeft ? -(i + 1) * width : i * width, -AwningHeight);
            // Reaches 80 above the top of the screen, which hides the upper corners with their
            // radius of 60.
            strip.OffsetMax = new(isLeft ? -i * width : (i + 1) * width, 80);
        }
    }

    /// <summary>Adds a board that swings about the nail it hangs on.</summary>
    static (UiRect Sign, UiText Text) AddSign(SceneObject parent)
    {
        const float cordWidth = 12, cordSpread = SignWidth * 0.36f;
        var sign = Elements.AddHolder(parent, "Sign");
        // With the pivot at the top, turning the sign swings it about the nail.
        sign.Pivot = Anchor.Top;
        sign.Place(Anchor.Right, 0, 650, SignWidth, SignHeight + CordHeight);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // Each cord is the slope of a triangle 230.4 wide and 190 high, about 299 long and
            // turned by about 50.5 degrees. The extra 30 tucks its ends under the nail and the
            // board, which are added later.
            float length = MathF.Sqrt(cordSpread * cordSpread + CordHeight * CordHeight) + 30;
            Elements.AddBox(sign.Object, new BoxLook(0x8A6A4A) { Radius = Style.PillRadius }, "Cord")
                .Place(Anchor.Top, side * cordSpread / 2, -CordHeight / 2, cordWidth, length)
                .Rect.TurnDegrees = side * MathF.Atan2(cordSpread, CordHeight) * Angles.DegreesPerRadian;
        }
        var wood = new BoxLook(Style.Paper, 0xFFEFD2, 0xC98F55) { Radius = Style.PanelRadius, BorderWidth = 16, LipHeight = 14 };
        var board = Elements.AddBox(sign.Object, wood.Raised(16, 24, 0.35f), "Board");
        board.Place(Anchor.Bottom, 0, SignHeight / 2, SignWidth, SignHeight);
        Elements.AddBox(sign.Object, (Style.Yellow.Box with { Radius = Style.PillRadius, LipHeight = 6 }).Raised(5, 6), "Nail")
            .Place(Anchor.Top, 0, 0, 52, 52);
        var type = new TextStyle(124, new TextLook(Style.Red.Top, Style.Red.Bottom).Outlined(Style.Ink, 0.08f, 0.05f));
        return (sign, Elements.AddText(board.Object, "", type).Fill(44, 36, 44, 30));
    }

    /// <summary>Adds a place inside a frame, which cuts off what is larger.</summary>
    static SceneObject AddMaskedPlace(SceneObject frame)
    {
        var inside = Elements.AddHolder(frame, "Glass");
        // An inset of 20 just clears the window's border of 18.
        inside.Fill(20, 20, 20, 20);
        inside.Object.Add<UiMask>();
        return inside.Object;
    }
}
