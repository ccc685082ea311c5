namespace Quenvar.Art;

/// <summary>
/// The name of a zone, at the edge where nobody who stands on it hides it. Its letters are as large near as far.
/// Its owner says which zone, if any; it follows by itself.
/// </summary>
public sealed class ZoneNameTag : Component
{
    const float TypeSize = 30, Height = 52, Margin = 20, PopSeconds = 0.18f;

    /// <summary>Seconds after which advice that is still to be read may be outdated.</summary>
    const float AdvicePause = 2;

    /// <summary>Size of the letters, as a share of the window's shorter side.</summary>
    const float TypeSizeShare = 0.025f;

    /// <summary>How far on the way from the edge to the camera the name floats: before all that stands in between.</summary>
    const float LiftShare = 0.6f;

    static readonly BoxLook GroundLook = new(Style.Ink.WithOpacity(0.88f)) { Radius = Style.PillRadius };

    WorldPanel _panel = null!;
    UiImage _ground = null!;
    UiText _text = null!;
    ZoneName? _zone;
    float _width;
    double _nextAdviceTime;

    public static ZoneNameTag Build(SceneObject parent)
    {
        ZoneNameTag tag = null!;
        Scenes.CreateInactive("Name", parent, made => tag = made.Add<ZoneNameTag>(it =>
        {
            it._panel = made.Add<WorldPanel>(panel => panel.IsBillboard = true);
            it._ground = Elements.AddBox(it._panel.Content, GroundLook);
            it._text = Elements.AddText(it._ground.Object, "", Style.Plain.Sized(TypeSize)).Fill();
        }));
        return tag;
    }

    public void Show(ZoneName? zone)
    {
        if (zone == _zone) return;
        _zone = zone;
        Object.Active = zone;
        if (!zone) return;
        Write(zone);
        Follow(zone);
        Tweens.Kill(Object);
        Object.ScaleTo(Vector3.One, PopSeconds).From(Vector3.Zero).Ease(Ease.OutBack);
    }

    protected override void OnFrame()
    {
        if (!_zone) return;
        Follow(_zone);
        if (_zone.adviseNow is not null && Clock.RealTime > _nextAdviceTime) Write(_zone);
    }

    void Write(ZoneName zone)
    {
        _nextAdviceTime = Clock.RealTime + AdvicePause;
        string words = zone.Words;
        _text.Text = words;
        _width = TextLayouts.MeasureWidth(words, TypeSize) + 2 * Margin;
        _ground.Place(Anchor.Middle, 0, -Height * 0.62f, _width, Height);
    }

    void Follow(ZoneName zone)
    {
        var eye = ViewPoint.Current;
        Position = Vector3.Lerp(zone.FrontEdgeMiddle, eye.Position, LiftShare);
        var right = Vector3.Transform(Vector3.UnitX, eye.Rotation);
        float middle = CameraRig.WorldToScreen(Position).X, pixels = CameraRig.WorldToScreen(Position + right).X - middle;
        if (pixels <= 0) return;
        float unit = MathF.Min(Screen.Width, Screen.Height) * TypeSizeShare / TypeSize, halfWidth = (_width / 2 + Margin) * unit;
        _panel.UnitLength = unit / pixels;
        // At the window's rim it moves inwards, to be read whole.
        Position += right * ((MathF.Max(halfWidth, MathF.Min(middle, Screen.Width - halfWidth)) - middle) / pixels);
    }
}
