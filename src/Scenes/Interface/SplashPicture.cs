/*
 * Composes the start-up picture from a background, a group of pictures with shades, an arched
 * title, a line of text and a loading bar. Create makes the whole and returns the layer together
 * with its bar, while AddSky makes just the background for callers that want to put something else
 * on it. What is added later lies over what came before, so the order of the calls decides what
 * covers what.
 */
namespace Quenvar.SceneBuilders;

/// <summary>The picture of start-up. Two scenes show the same one after the other, so that nobody sees the change.</summary>
public sealed record SplashPicture(SceneObject Object, LoadingBar Bar)
{
    public const int SortingOrder = 900;
    const float BarWidth = 784, BarHeight = 100, TitleWidth = 860, TitleSize = 200;

    static readonly BoxLook Sky = new(0xA8E6F6, 0x9FE3F4, 0x9FE3F4);

    static readonly BoxLook Shade = new BoxLook(((Rgba)0x3C7FA8).WithOpacity(0.2f)) { Radius = Style.PillRadius }.Raised(0, 20, 0.2f);

    /// <summary>The pictures of the group in the middle, from back to front, with their places and heights.</summary>
    static readonly (Picture Picture, Vector2 Place, float Height)[] Group =
    [
        (Icons.BlueWasher, new(-205, 95), 400), (Icons.PinkWasher, new(205, 95), 400),
        (Icons.LeftHelper, new(-268, -135), 400), (Icons.RightHelper, new(268, -135), 400), (Icons.Carrier, new(0, -175), 470),
    ];

    public static SplashPicture Create(SceneObject? parent)
    {
        var layer = AddSky("SplashPicture", parent);
        // A loop of its own, so that no shade falls on a neighbour's picture. For the carrier, at
        // (0, -175) and 470 high, the shade's middle is at (28.2, -386.5) and it measures 235 by
        // 56.4.
        foreach (var (_, place, height) in Group)
            Elements.AddBox(layer, Shade, "Shade")
                .Place(Anchor.Middle, place.X + height * 0.06f, place.Y - height * 0.45f, height * 0.5f, height * 0.12f);
        foreach (var (picture, place, height) in Group)
        {
            var shown = Elements.AddIcon(layer, picture).Place(Anchor.Middle, place.X, place.Y, height, height);
            shown.PictureLook = new PictureLook(Rgba.White).Shadow(14, 16, Style.Ink.WithOpacity(0.22f));
        }
        Scenes.Create("Title", layer, made => made.Add<UiArchedText>(title =>
        {
            // The invariant form gives the same capitals in every language setting; Turkish rules,
            // for one, would turn i into a dotted capital.
            title.Text = App.ProductName.ToUpperInvariant();
            title.TextStyle = new(TitleSize, new TextLook(Style.Yellow.Top, Style.Yellow.Bottom).Outlined(Style.Ink, 0.09f, 0.07f));
        }).Place(Anchor.Middle, 0, 500, TitleWidth, TitleSize));
        Elements.AddText(layer, "Folding the towels...", Style.Outlined(42, Style.Ink)).Place(Anchor.Bottom, 0, 145, BarWidth, 60);
        return new(layer, AddBar(layer));
    }

    /// <summary>Adds a layer over everything with the picture's background.</summary>
    public static SceneObject AddSky(string name, SceneObject? parent)
    {
        var layer = Elements.AddLayer(name, SortingOrder, parent).Object;
        // By taking the pointer, the sky keeps clicks from reaching what lies under the layer.
        Elements.AddBox(layer, Sky, "Sky").Fill().TakesPointer = true;
        Panels.AddRays(layer, 0.5f).Place(Anchor.Middle, 0, -60, 2600, 2600);
        Scenes.Create("Bubbles", layer, made => made.Add<UiBubbles>().Fill());
        return layer;
    }

    static LoadingBar AddBar(SceneObject parent)
    {
        var gauge = Gauges.AddLoadingBar(parent, Style.Yellow);
        gauge.Ground.Place(Anchor.Bottom, 0, 250, BarWidth, BarHeight);
        return gauge.Ground.Object.Add<LoadingBar>(bar =>
        {
            bar.content = gauge.Ground.Object;
            bar.backgroundImage = gauge.Ground;
            bar.fillImage = gauge.Fill;
        });
    }
}
