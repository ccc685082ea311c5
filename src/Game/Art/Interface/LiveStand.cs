using System.Numerics;
using Quenvar.Engine;

namespace Quenvar.Art;

/// <summary>Somebody in a window; the stand can be turned and stopped.</summary>
public sealed record StandParts(UiImage Picture, LiveStand Stand, Figure Figure);

/// <summary>
/// The place in the world behind a figure in a window, far from all businesses. Lives and sleeps with the element that shows it.
/// </summary>
public sealed class LiveStand : Component
{
    const float Apart = 24, CameraHeight = 1.75f, CameraDistance = 6.6f, Tilt = 7.5f;
    const int Places = 16;

    /// <summary>Picture pixels for each unit, so that edges stay smooth.</summary>
    const float Detail = 1.35f;

    /// <summary>Seconds from one greeting to the next, too few to get impatient.</summary>
    const float GreetEvery = 5;

    static readonly Vector3 First = new(0, 0, -600);
    internal static readonly MeshData Podium = new Shape(detail: 3)
        .Paint(0xFFC54A).At(0, -0.2f, 0).Cylinder(0.92f, 0.16f, 0.05f).Paint(0xFFFFFF)
        .At(0, -0.08f, 0).Cylinder(0.76f, 0.16f, 0.05f).Build(stands: false);

    static int s_built;

    SceneObject _place = null!, _turntable = null!;

    /// <summary>Degrees a second.</summary>
    public float Speed = 32;

    /// <summary>Degrees to each side of the viewer between which it swings; 0 for whole turns.</summary>
    public float Swing;

    float _way, _greeted;

    static LiveStand() => Statics.OnReset(() => s_built = 0);

    public SideCamera Camera { get; private set; } = null!;
    public Figure Figure { get; private set; } = null!;

    /// <summary>Degrees from facing the viewer.</summary>
    public float Turn { get; private set; }

    /// <summary>Somebody on a round stand who breathes, blinks and turns. Change clothes through <see cref="Figure.Outfit"/>.</summary>
    public static StandParts Create(SceneObject parent, Outfit outfit, float width, float height)
    {
        var picture = Looks.Part<UiImage>(parent, "Stand", image =>
        {
            image.KeepsAspect = true;
            image.TakesPointer = false;
        });
        picture.Rect.Size = new(width, height);
        var stand = picture.Object.Add<LiveStand>(it => it.Build(outfit, ((int)(width * Detail), (int)(height * Detail))));
        picture.Picture = stand.Camera.Picture;
        return new(picture, stand, stand.Figure);
    }

    void Build(Outfit outfit, (int, int) pixels)
    {
        _place = Scenes.CreateInactive("Stand", null);
        _place.Position = First - new Vector3(0, 0, s_built++ % Places * Apart);
        Scenes.Create("Podium", _place, made => made.Add<MeshView>(view => view.Mesh = Podium));
        _turntable = Scenes.Create("Turntable", _place);
        Figure = Figure.On(Scenes.CreateInactive("Figure", _turntable), outfit);
        Scenes.Create("Camera", _place, made =>
        {
            made.LocalPosition = new(0, CameraHeight, -CameraDistance);
            made.LocalEulerAngles = new(Tilt, 0, 0);
            Camera = made.Add<SideCamera>(camera =>
            {
                camera.Size = pixels;
                camera.FieldOfView = 23;
            });
        });
    }

    protected override void OnEnable() => _place.Active = true;

    protected override void OnDisable()
    {
        if (_place) _place.Active = false;
    }

    protected override void OnDestroy() => Scenes.Destroy(_place);

    protected override void OnFrame()
    {
        _way = (_way + Speed * Clock.RealDelta) % 360;
        Turn = Swing == 0 ? _way : Swing * MathF.Sin(_way * Angles.ToRadians);
        _turntable.LocalEulerAngles = new(0, 180 + Turn, 0);
        _greeted += Clock.RealDelta;
        if (_greeted < GreetEvery) return;
        _greeted = 0;
        Figure.Motion.Restart();
        Figure.Player.Trigger(FigureClips.Wave);
    }
}
