using System.Runtime.InteropServices;

namespace Quenvar.Engine;

/// <summary>What one canvas shows, as a flat list from back to front.
/// Painting and the pointer both read it; it is made anew only after changes.</summary>
sealed class CanvasContents
{
    /// <summary>What an element hands down to those on it.</summary>
    struct Context
    {
        public Matrix3x2 Transform;
        public Rect Clip;
        public float ClipFadeDistance, Alpha;
        public bool TakesPointer;
        public PressState PressState;
    }

    /// <summary>Entries without graphic only watch an element that can't be seen because it is scaled to nothing.</summary>
    record struct Entry(UiRect Rect, UiGraphic? Graphic, Context Context, int PoseVersion);

    readonly List<Entry> _entries = [];
    CanvasContents? _outer;
    int _outerVersion;
    bool _isOutdated = true;

    /// <summary>Grows whenever the list was made anew.</summary>
    public int Version { get; private set; }

    public void Outdate() => _isOutdated = true;

    public void Refresh(UiCanvas canvas)
    {
        UiLayout.Settle();
        var outer = canvas.Outer;
        if (outer == null) _outer = null;
        else
        {
            _outer = outer.Contents;
            _outer.Refresh(outer);
        }
        if (!_isOutdated && (_outer is null || _outer.Version == _outerVersion) && !HasMoved()) return;
        _isOutdated = false;
        _outerVersion = _outer?.Version ?? 0;
        Version++;
        _entries.Clear();
        if (canvas.Rect.Object.IsActiveInScene) Walk(canvas.Rect, ContextAround(canvas.Rect), isTop: true);
    }

    public void Paint(CanvasMarks marks)
    {
        marks.Clear();
        foreach (ref readonly var entry in CollectionsMarshal.AsSpan(_entries))
        {
            var graphic = entry.Graphic;
            if (!graphic) continue;
            marks.Transform = entry.Context.Transform;
            marks.Clip = entry.Context.Clip;
            marks.ClipFadeDistance = entry.Context.ClipFadeDistance;
            marks.Alpha = entry.Context.Alpha * graphic.Alpha;
            marks.Tint = graphic.Tint;
            if (marks.Alpha <= 0) continue;
            try { graphic.Paint(marks, entry.Rect.Area, entry.Context.PressState); }
            catch (Exception failure) { Log.Exception(failure, $"Painting {graphic}"); }
        }
    }

    /// <summary>Adds the objects that catch a press at this point of the outermost canvas, front to back.</summary>
    public void CollectHits(Vector2 point, List<SceneObject> hits)
    {
        for (int i = _entries.Count - 1; i >= 0; i--)
        {
            ref readonly var entry = ref CollectionsMarshal.AsSpan(_entries)[i];
            var graphic = entry.Graphic;
            if (!graphic || !graphic.TakesPointer || !entry.Context.TakesPointer) continue;
            if (!entry.Context.Clip.Holds(point) || !Matrix3x2.Invert(entry.Context.Transform, out var inward)) continue;
            if (!entry.Rect.Area.Inset(-graphic.TouchMargin).Holds(Vector2.Transform(point, inward))) continue;
            if (hits.Count == 0 || hits[^1] != entry.Rect.Object) hits.Add(entry.Rect.Object);
        }
    }

    bool HasMoved()
    {
        foreach (ref readonly var entry in CollectionsMarshal.AsSpan(_entries))
            if (entry.Rect.Object.PoseVersion != entry.PoseVersion) return true;
        return false;
    }

    void Walk(UiRect rect, in Context inherited, bool isTop)
    {
        if (!rect.Object.Active || !isTop && rect.Node.OwnCanvas) return;
        var context = ContextWithin(rect, inherited);
        if (MathF.Abs(context.Transform.GetDeterminant()) < 1e-9f)
        {
            _entries.Add(new(rect, null, context, rect.Object.PoseVersion));
            return;
        }
        float sinkDepth = 0;
        var own = context;
        CutToMask(rect, ref context);
        foreach (var part in rect.Node.Parts)
        {
            if (part is not UiGraphic { IsActiveAndEnabled: true } graphic) continue;
            _entries.Add(new(rect, graphic, own, rect.Object.PoseVersion));
            if (context.PressState == PressState.Down && graphic is UiImage image) sinkDepth = MathF.Max(sinkDepth, image.SinkDepth);
        }
        if (sinkDepth > 0) context.Transform = Matrix3x2.CreateTranslation(0, -sinkDepth) * context.Transform;
        // Only the button itself shows the press; what stands on it just sinks along. That a control is off shows all the way down.
        if (context.PressState != PressState.Off) context.PressState = PressState.Up;
        foreach (var child in rect.Node.Children) Walk(child, context, isTop: false);
    }

    /// <summary>What the elements around a canvas hand down to it.</summary>
    static Context ContextAround(UiRect rect)
    {
        if (rect.Parent)
        {
            var context = ContextWithin(rect.Parent, ContextAround(rect.Parent));
            CutToMask(rect.Parent, ref context);
            return context;
        }
        var transform = rect.Node.OwnCanvas && rect.Node.OwnCanvas.IsOnScreen
            ? Matrix3x2.CreateTranslation(rect.Size * rect.Pivot) : Matrix3x2.Identity;
        return new() { Transform = transform, Clip = Rect.Everywhere, Alpha = 1, TakesPointer = true };
    }

    static Context ContextWithin(UiRect rect, in Context inherited)
    {
        var inside = inherited;
        if (rect.Parent) inside.Transform = FlatPose(rect.Object) * inherited.Transform;
        foreach (var part in rect.Node.Parts)
        {
            if (!part.Enabled) continue;
            if (part is UiGroup group)
            {
                inside.Alpha *= group.Alpha;
                inside.TakesPointer &= group.TakesPointer;
            }
            else if (part is UiControl control && inside.PressState != PressState.Off) inside.PressState = control.PressState;
        }
        return inside;
    }

    /// <summary>Cuts off what lies on an element with a mask, but not the element itself.</summary>
    static void CutToMask(UiRect rect, ref Context context)
    {
        if (rect.Node.Mask && rect.Node.Mask.Enabled)
        {
            context.Clip = context.Clip.Intersect(FindBounds(rect.Area, context.Transform));
            context.ClipFadeDistance = rect.Node.Mask.FadeDistance;
        }
    }

    /// <summary>The flat part of an object's pose. Turned about x or y, an element gets narrower like a card.</summary>
    static Matrix3x2 FlatPose(SceneObject element)
    {
        Vector3 position = element.LocalPosition, scale = element.LocalScale;
        if (element.LocalRotation.IsIdentity) return new(scale.X, 0, 0, scale.Y, position.X, position.Y);
        var across = Vector3.Transform(new(scale.X, 0, 0), element.LocalRotation);
        var up = Vector3.Transform(new(0, scale.Y, 0), element.LocalRotation);
        return new(across.X, across.Y, up.X, up.Y, position.X, position.Y);
    }

    static Rect FindBounds(Rect area, Matrix3x2 transform)
    {
        Vector2 a = Vector2.Transform(new(area.X, area.Y), transform), b = Vector2.Transform(new(area.Right, area.Top), transform);
        Vector2 c = Vector2.Transform(new(area.X, area.Top), transform), d = Vector2.Transform(new(area.Right, area.Y), transform);
        return Rect.Between(Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d)), Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d)));
    }
}
