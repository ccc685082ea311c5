namespace Quenvar.Engine;

/// <summary>A canvas that stands in the world: zone labels, bars, signs. It reads correctly from the object's +z side.
/// Put its elements below <see cref="Content"/>, where x runs to the reader's right and y up. Drawn by the window.</summary>
public sealed class WorldPanel : Component
{
    /// <summary>All billboards look up towards the camera in the same way: their front faces (0, 1, -1).</summary>
    static readonly Quaternion BillboardTurn = Quaternion.CreateFromYawPitchRoll(MathF.PI, -MathF.PI / 4, 0);

    static readonly Quaternion HalfTurn = Quaternion.CreateFromYawPitchRoll(MathF.PI, 0, 0);
    static readonly List<WorldPanel> Shown = [];

    SceneObject? _content;
    UiCanvas _canvas = null!;
    Vector2 _size = new(100);
    float _unitLength = 0.01f;

    static WorldPanel() => Statics.OnReset(Shown.Clear);

    /// <summary>All panels that are on.</summary>
    public static IReadOnlyList<WorldPanel> All => Shown;

    /// <summary>Whether the panel ignores how the object is turned and faces the camera's side.</summary>
    public bool IsBillboard { get; set; }

    /// <summary>Whether the panel catches presses. It lets them through unless it is meant to be pressed.</summary>
    public bool TakesPointer { get; set; }

    /// <summary>Width and height of the panel in canvas units.</summary>
    public Vector2 Size
    {
        get => _size;
        set
        {
            _size = value;
            Content.Find<UiRect>()!.Size = value;
        }
    }

    /// <summary>Length of one canvas unit in the world.</summary>
    public float UnitLength
    {
        get => _unitLength;
        set
        {
            _unitLength = value;
            Content.LocalScale = new(value);
        }
    }

    /// <summary>The object that the panel's elements hang on.</summary>
    public SceneObject Content
    {
        get
        {
            if (_content == null) _content = Scenes.Create("Content", Object, BuildContent);
            return _content;
        }
    }

    public CanvasMarks Marks => _canvas.Marks;

    /// <summary>Leads from canvas units to the world, for row vectors.</summary>
    public Matrix4x4 Matrix
    {
        get
        {
            if (!IsBillboard) return Content.Matrix;
            var turn = Matrix4x4.CreateFromQuaternion(BillboardTurn * HalfTurn);
            return Matrix4x4.CreateScale(Content.Scale) * turn * Matrix4x4.CreateTranslation(Object.Position);
        }
    }

    protected override void OnCreate() => _ = Content;

    protected override void OnEnable() => Shown.Add(this);

    protected override void OnDisable() => Shown.Remove(this);

    /// <summary>Adds what a press at this pixel meets on the nearest panel that takes the pointer there.</summary>
    internal static void CollectHits(Vector2 pixels, List<SceneObject> hits)
    {
        int first = hits.Count;
        float nearest = float.MaxValue;
        foreach (var panel in Shown)
        {
            if (!panel.TakesPointer || !Matrix4x4.Invert(panel.Matrix, out var inward)) continue;
            var (from, direction) = CameraRig.ScreenToRay(pixels);
            Vector3 start = Vector3.Transform(from, inward), way = Vector3.TransformNormal(direction, inward);
            float distance = -start.Z / way.Z;
            if (!(distance > 0 && distance < nearest)) continue;
            int before = hits.Count;
            panel._canvas.Contents.Refresh(panel._canvas);
            panel._canvas.Contents.CollectHits(new(start.X + way.X * distance, start.Y + way.Y * distance), hits);
            if (hits.Count == before) continue;
            nearest = distance;
            hits.RemoveRange(first, before - first);
        }
    }

    void BuildContent(SceneObject content)
    {
        content.LocalRotation = HalfTurn;
        content.LocalScale = new(_unitLength);
        content.Add<UiRect>(rect => rect.Size = _size);
        _canvas = content.Add<UiCanvas>(canvas => canvas.Panel = this);
    }
}
