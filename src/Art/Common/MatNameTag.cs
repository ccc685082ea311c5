
namespace Quenvar.Art;

/// <summary>
/// The name of a mat, at the edge where nobody who stands on it hides it. Its letters are as large near as far. Its owner says which mat, if any; it
/// follows by itself.
/// </summary>
public sealed class MatNameTag : Component
{
    const float TypeSize = 30, Height = 52, Margin = 20, PopSeconds = 0.18f;

    /// <summary>Size of the letters, as a share of the window's shorter side.</summary>
    const float TypeSizeShare = 0.025f;

    /// <summary>
    /// How far the name floats from the edge towards the camera: before the machines of the next row and the heads of those who queue there.
    /// </summary>
    const float LiftDistance = 3;

    static readonly BoxLook GroundLook = new(Style.Ink.Fade(0.88f)) { Radius = Style.PillRadius };

    WorldPanel _panel = null!;
    UiImage _ground = null!;
    UiText _text = null!;
    MatName? _mat;

    public static MatNameTag Build(SceneObject parent)
    {
        MatNameTag tag = null!;
        Scenes.CreateInactive("Name", parent, made => tag = made.Add<MatNameTag>(it =>
        {
            it._panel = made.Add<WorldPanel>(panel => panel.IsBillboard = true);
            it._ground = Elements.Box(it._panel.Content, GroundLook);
            it._text = Elements.Text(it._ground.Object, "", Style.Plain.At(TypeSize)).Fill();
        }));
        return tag;
    }

    public void Show(MatName? mat)
    {
        if (mat == _mat) return;
        _mat = mat;
        Object.Active = mat;
        if (!mat) return;
        _text.Text = mat.title;
        _ground.Place(Anchor.Middle, 0, -Height * 0.62f, TextLayouts.Width(mat.title, TypeSize) + 2 * Margin, Height);
        Follow(mat);
        Tweens.Kill(Object);
        Object.ScaleTo(Vector3.One, PopSeconds).From(Vector3.Zero).Ease(Ease.OutBack);
    }

    protected override void OnFrame()
    {
        if (_mat) Follow(_mat);
    }

    void Follow(MatName mat)
    {
        var eye = ViewPoint.Current;
        Position = mat.Edge + (eye.Position - mat.Edge).Normalised() * LiftDistance;
        var right = Vector3.Transform(Vector3.UnitX, eye.Rotation);
        float pixels = Vector3.Distance(CameraRig.WorldToScreen(Position), CameraRig.WorldToScreen(Position + right));
        if (pixels > 0) _panel.UnitLength = MathF.Min(Screen.Width, Screen.Height) * TypeSizeShare / TypeSize / pixels;
    }
}
