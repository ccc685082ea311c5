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

    protected override void OnCreate() => Rect.PartsChanged();

    protected override void OnEnable() => Rect.InvalidateSize();

    protected override void OnDisable() => Rect.InvalidateSize();

    protected override void OnDestroy() => Rect.PartsChanged();

    /// <summary>For changes that only show; those that also change sizes go through <see cref="UiRect.InvalidateSize"/>.</summary>
    protected void Redraw() => Rect.Redraw();

    protected void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Redraw();
    }
}

/// <summary>An element whose contents ask for room: a text, a row, a column.</summary>
interface IUiContent
{
    /// <summary>Width (axis 0) or height (axis 1) that the contents need; the height may depend on the width.</summary>
    float Wanted(int axis, float width);
}

/// <summary>Opacity and pointer rights of an element and everything below it. Changed by the panels that fade and lock it.</summary>
public sealed class UiGroup : UiPart
{
    float _alpha = 1;
    bool _takesPointer = true;

    public float Alpha { get => _alpha; set => Change(ref _alpha, value); }

    /// <summary>Switched off, buttons below still catch presses but do nothing.</summary>
    public bool IsInteractable { get; set; } = true;

    /// <summary>Switched off, presses go through to whatever lies behind.</summary>
    public bool TakesPointer { get => _takesPointer; set => Change(ref _takesPointer, value); }
}

/// <summary>Cuts off what lies outside the element's rectangle, for the eye and for the pointer.</summary>
public sealed class UiMask : UiPart
{
    float _fade;

    /// <summary>Units over which the contents fade at the upper and lower edge.</summary>
    public float Fade { get => _fade; set => Change(ref _fade, value); }
}

/// <summary>Keeps its element turning, in real time, while something is being waited for.</summary>
public sealed class UiSpinner : UiPart
{
    /// <summary>Degrees a second; positive is clockwise.</summary>
    public float Speed = 270;

    protected override void OnFrame() => Rect.Turn -= Speed * Clock.RealDelta;
}
