using System.Numerics;
using Quenvar.Engine;

namespace Quenvar.Art;

/// <summary>A place to stand in, drawn on the floor: dashed frame, icon, price and how much of it is paid. Whoever takes the payment writes to it.</summary>
public sealed class ZoneSign : Component
{
    const float Unit = 0.01f;

    FloorMark _mark = null!;
    UiImage _icon = null!;
    UiText _price = null!;
    GaugeParts _gauge = null!;

    /// <summary>Hands the parts to a zone that lets them move. From then on the bar always shows.</summary>
    public (UiImage Icon, UiText Price, UiImage Bar) HandOver()
    {
        _gauge.Ground.Object.Active = true;
        return (_icon, _price, _gauge.Fill);
    }

    public string Price { get => _price.Text; set => _price.Text = value; }

    public Picture? Icon { get => _icon.Picture; set => _icon.Picture = value; }

    /// <summary>From 0 to 1; the bar shows from the first coin on.</summary>
    public float Paid
    {
        get => _gauge.Fill.FillAmount;
        set
        {
            _gauge.Fill.FillAmount = value;
            _gauge.Ground.Object.Active = value > 0;
        }
    }

    /// <summary>Colour of the plate, for zones of another kind.</summary>
    public Rgba Plate { get => _mark.Plate; set => _mark.Plate = value; }

    /// <summary>Lays the sign at the object, to be read from -z.</summary>
    public static ZoneSign Build(SceneObject place, float width, float depth, Picture? icon, string price = "") => place.Add<ZoneSign>(sign =>
    {
        sign._mark = place.Add<FloorMark>(mark => mark.Size = new(width, depth));
        var panel = place.Marker("Label", new(0, 0.035f, 0), new(-90, 180, 0)).Add<WorldPanel>(panel => (panel.Size, panel.Unit) = (new Vector2(width, depth) / Unit, Unit));
        float high = depth / Unit, line = high * 0.24f;
        bool hasPrice = price != "";
        sign._icon = Looks.Icon(panel.Content, icon).Place(Spot.Middle, 0, hasPrice ? high * 0.17f : 0, high * 0.52f, high * 0.52f);
        sign._price = Looks.Text(panel.Content, price, Style.Outlined(line, Style.Ink, 0.13f, 0.05f).In(0xFFE05C)).Place(Spot.Middle, 0, high * -0.18f, width / Unit * 0.9f, line * 1.3f);
        sign._gauge = Looks.Gauge(panel.Content, Style.Green, "", high * 0.11f);
        sign._gauge.Ground.Place(Spot.Middle, 0, high * -0.37f, width / Unit * 0.62f, high * 0.11f);
        sign._gauge.Ground.Box = new BoxLook(Style.Ink) { Radius = Style.Pill };
        sign.Paid = 0;
    });
}
