namespace Quenvar.Engine;

/// <summary>Where an element stands in the tree of the interface: who is above and below it, what is on it, and which canvas draws it. Its
/// <see cref="UiRect"/> keeps it up to date.</summary>
sealed class UiNode(UiRect rect)
{
    /// <summary>Number of components on the object when they were last looked through.</summary>
    int _scanned = -1;

    public UiRect? Above { get; private set; }
    public List<UiRect> Members { get; } = [];
    public UiCanvas? Canvas { get; private set; }

    /// <summary>The interface components on this object, and those among them that the layout asks for.</summary>
    public UiPart[] Parts { get; private set; } = [];

    public UiFlow? Flow { get; private set; }
    public UiMask? Mask { get; private set; }
    public UiCanvas? OwnCanvas { get; private set; }

    /// <summary>Has the components looked through anew, as one came or went.</summary>
    public void Forget() => _scanned = -1;

    /// <summary>Finds the elements below and takes in those that are new.</summary>
    public void Collect()
    {
        foreach (var child in Members)
        {
            if (!ReferenceEquals(child.Above, rect) || child && ReferenceEquals(child.Object.Parent, rect.Object)) continue;
            child.Node.Above = null;
            child.Node.EnterCanvas(null);
        }
        Members.Clear();
        UiCanvas.FamilyChanged();
        for (int i = 0; i < rect.Object.ChildCount; i++)
        {
            var child = rect.Object.Child(i).Find<UiRect>();
            if (child == null) continue;
            if (!ReferenceEquals(child.Above, rect))
            {
                child.Node.Above = rect;
                child.Adopt();
            }
            child.Hook();
            Members.Add(child);
            child.Node.EnterCanvas(Canvas);
        }
    }

    /// <summary>Looks through the components, if there are others than last time.</summary>
    public void Scan()
    {
        var place = rect.Object;
        if (_scanned == place.Components.Count) return;
        _scanned = place.Components.Count;
        Parts = [.. place.FindAll<UiPart>()];
        Flow = null;
        Mask = null;
        OwnCanvas = null;
        foreach (var part in Parts)
        {
            part.Rect = rect;
            if (part is UiFlow flow) Flow = flow;
            else if (part is UiMask mask) Mask = mask;
            else if (part is UiCanvas canvas) OwnCanvas = canvas;
        }
        EnterCanvas(Above ? Above.Node.Canvas : null);
    }

    void EnterCanvas(UiCanvas? canvas)
    {
        if (OwnCanvas) canvas = OwnCanvas;
        if (ReferenceEquals(canvas, Canvas)) return;
        if (Canvas) Canvas.Redraw();
        Canvas = canvas;
        if (Canvas) Canvas.Redraw();
        foreach (var child in Members) child.Node.EnterCanvas(canvas);
    }
}
