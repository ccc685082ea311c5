using System.Numerics;
using Quenvar.Engine;

namespace Quenvar.Art;

/// <summary>A place to stand in, drawn on the floor: dashed frame, icon, price and how much of it is paid.</summary>
public static class ZoneSign
{
    const float Unit = 0.01f;

    /// <summary>Lays the sign at the object, to be read from -z. Its zone writes to the parts.</summary>
    public static (UiImage Icon, UiText Price, UiImage Bar) Build(SceneObject place, float width, float depth, Picture? icon, bool hasPrice = false)
    {
        place.Add<FloorMark>(mark => mark.Size = new(width, depth));
        var panel = place.Marker("Label", new(0, 0.035f, 0), new(-90, 180, 0)).Add<WorldPanel>(panel =>
        {
            panel.Size = new Vector2(width, depth) / Unit;
            panel.Unit = Unit;
        });
        float high = depth / Unit, line = high * 0.24f;
        var picture = Looks.Icon(panel.Content, icon).Place(Spot.Middle, 0, hasPrice ? high * 0.17f : 0, high * 0.52f, high * 0.52f);
        var price = Looks.Text(panel.Content, "", Style.Outlined(line, Style.Ink, 0.13f, 0.05f).In(0xFFE05C)).Place(Spot.Middle, 0, high * -0.18f, width / Unit * 0.9f, line * 1.3f);
        var gauge = Gauges.Bar(panel.Content, Style.Green, "", high * 0.11f);
        gauge.Ground.Place(Spot.Middle, 0, high * -0.37f, width / Unit * 0.62f, high * 0.11f);
        gauge.Ground.Box = new BoxLook(Style.Ink) { Radius = Style.Pill };
        gauge.Fill.FillAmount = 0;
        return (picture, price, gauge.Fill);
    }
}
