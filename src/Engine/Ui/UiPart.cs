namespace Quenvar.Engine;

/// <summary>Base of every component that gives an interface element looks or behaviour. Adds the rectangle if the object has none.
/// Whoever overrides one of these hooks calls the base, too.</summary>
public abstract class UiPart : Component
{
    UiRect? _rect;

    public UiRect Rect
    {
        get
        {
            if (_rect == null) _rect = Object.Find<UiRect>();
            if (_rect == null) _rect = Object.Add<UiRect>();
            return _rect;
        }
        internal set => _rect = value;
    }

    protected override void OnCreate() => Rect.MarkPartsChanged();

    protected override void OnEnable() => Rect.InvalidateSize();

    protected override void OnDisable() => Rect.InvalidateSize();

    protected override void OnDestroy() => Rect.MarkPartsChanged();

    /// <summary>Has the element painted anew. Changes of sizes go through <see cref="UiRect.InvalidateSize"/> instead.</summary>
    protected void Redraw() => Rect.Redraw();

    protected void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Redraw();
    }
}
