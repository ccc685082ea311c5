namespace Quenvar.Engine;

/// <summary>Where an element stands in the tree of the interface: who is above and below it, what is on it, and which canvas draws it.
/// Its <see cref="UiRect"/> keeps it up to date.</summary>
sealed class UiNode(UiRect rect)
{
    /// <summary>Number of components on the object when they were last looked through.</summary>
    int _scannedCount = -1;

    public UiRect? Parent { get; private set; }
    public List<UiRect> Children { get; } = [];
    public UiCanvas? Canvas { get; private set; }

    /// <summary>The interface components on this object, and those among them that the layout asks for.</summary>
    public UiPart[] Parts { get; private set; } = [];

    public UiFlow? Flow { get; private set; }
    public UiMask? Mask { get; private set; }
    public UiCanvas? OwnCanvas { get; private set; }

    /// <summary>Has the components looked through anew, as one came or went.</summary>
    public void ForgetParts() => _scannedCount = -1;

    /// <summary>Finds the elements below and takes in those that are new.</summary>
    public void CollectChildren()
    {
        foreach (var child in Children)
        {
            if (!ReferenceEquals(child.Parent, rect) || child && ReferenceEquals(child.Object.Parent, rect.Object)) continue;
            child.Node.Parent = null;
            child.Node.EnterCanvas(null);
        }
        Children.Clear();
        UiCanvas.MarkFamilyChanged();
        for (int i = 0; i < rect.Object.ChildCount; i++)
        {
            var child = rect.Object.Child(i).Find<UiRect>();
            if (child == null) continue;
            if (!ReferenceEquals(child.Parent, rect))
            {
                child.Node.Parent = rect;
                child.OnAdopted();
            }
            child.ListenToObject();
            Children.Add(child);
            child.Node.EnterCanvas(Canvas);
        }
    }

    /// <summary>Looks through the components, if there are others than last time.</summary>
    public void ScanParts()
    {
        var element = rect.Object;
        if (_scannedCount == element.Components.Count) return;
        _scannedCount = element.Components.Count;
        Parts = [.. element.FindAll<UiPart>()];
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
        EnterCanvas(Parent ? Parent.Node.Canvas : null);
    }

    void EnterCanvas(UiCanvas? canvas)
    {
        if (OwnCanvas) canvas = OwnCanvas;
        if (ReferenceEquals(canvas, Canvas)) return;
        if (Canvas) Canvas.Outdate();
        Canvas = canvas;
        if (Canvas) Canvas.Outdate();
        foreach (var child in Children) child.Node.EnterCanvas(canvas);
    }
}
