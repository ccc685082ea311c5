namespace Quenvar.Art;

/// <summary>Whether the price on a sign can be paid, or some of it.</summary>
public enum SignState { Plain, TooDear, PartlyPayable, Payable }

/// <summary>Draws a zone to stand in on the floor: dashed frame, icon, price and how much of it is paid.</summary>
public static class ZoneSignBuilder
{
    /// <summary>Lays the sign at the object, to be read from -z. Its zone writes to the parts. A wide one has its icon beside the price.</summary>
    public static ZoneSignParts Build(SceneObject host, float width, float depth, Picture? icon, bool hasPrice = false)
    {
        var plate = host.Add<FloorMark>(mark => mark.Size = new(width, depth));
        var panel = AddPanel(host, width, depth);
        bool isWide = width > depth * 2;
        float canvasDepth = depth / Labels.CanvasUnitLength, canvasWidth = width / Labels.CanvasUnitLength,
            lineHeight = isWide ? canvasDepth * 0.6f : MathF.Max(canvasDepth * 0.24f, MathF.Min(canvasDepth * 0.32f, 42));
        var picture = Elements.AddIcon(panel, icon);
        var price = Elements.AddText(panel, "", Style.Outlined(lineHeight, Style.Ink, 0.13f, 0.05f).In(ZoneSignParts.PriceColour));
        if (isWide)
        {
            picture.Place(Anchor.Left, canvasDepth * 0.42f, 0, canvasDepth * 0.7f, canvasDepth * 0.7f);
            price.Place(Anchor.Right, (canvasDepth * 0.7f - canvasWidth) / 2, 0, canvasWidth - canvasDepth * 0.8f, lineHeight * 1.3f);
            price.MinTypeSize = lineHeight / 2;
        }
        else
        {
            picture.Place(Anchor.Middle, 0, hasPrice ? canvasDepth * 0.17f : 0, canvasDepth * 0.52f, canvasDepth * 0.52f);
            price.Place(Anchor.Middle, 0, canvasDepth * -0.18f, canvasWidth * 0.95f, lineHeight * 1.3f);
        }
        var gauge = Gauges.AddBar(panel, Style.Green, "", canvasDepth * 0.11f);
        gauge.Ground.Place(Anchor.Middle, 0, canvasDepth * -0.37f, canvasWidth * 0.62f, canvasDepth * 0.11f);
        gauge.Ground.Box = new BoxLook(Style.Ink) { Radius = Style.PillRadius };
        gauge.Ground.Object.Active = false;
        gauge.Fill.FillShare = 0;
        return new(plate, picture, price, gauge);
    }

    /// <summary>Lays what lies there until something else is bought: a padlock, what is locked, and what opens it.</summary>
    public static UiText BuildLocked(SceneObject host, float width, float depth, string reason)
    {
        host.Add<FloorMark>(mark =>
        {
            mark.Size = new(width, depth);
            mark.PlateColour = ZoneSignParts.Stone;
            mark.DashLength = 0;
        });
        var panel = AddPanel(host, width, depth);
        float canvasDepth = depth / Labels.CanvasUnitLength, textWidth = width / Labels.CanvasUnitLength * 0.94f;
        var title = Elements.AddLabel(panel, "", Icons.Padlock, new(canvasDepth * 0.19f, Style.Ink));
        title.Row.Place(Anchor.Middle, 0, canvasDepth * 0.26f, textWidth, canvasDepth * 0.3f);
        Elements.AddText(panel, reason, new(canvasDepth * 0.195f, Style.Ink), wraps: true)
            .Place(Anchor.Middle, 0, canvasDepth * -0.16f, textWidth, canvasDepth * 0.52f);
        return title.Text;
    }

    /// <summary>Writes words alone, on the bare floor.</summary>
    public static UiText Write(SceneObject host, float width, float depth, string text, float size) =>
        Elements.AddText(AddPanel(host, width, depth), text, Style.OnWorld.Sized(size)).Fill();

    static SceneObject AddPanel(SceneObject host, float width, float depth) =>
        Labels.AddFixedBoard(host.AddEmpty("Label", new(0, 0.035f, 0), new(-90, 180, 0)), width, depth);
}
