namespace Quenvar.Engine;

/// <summary>
/// Lines up the active children of its element; those without any extent leave no gap. Works whenever one of them, or the room, has changed.
/// </summary>
public abstract class UiFlow : UiPart, IUiContent
{
    readonly List<UiRect> _children = [];
    readonly List<Vector2> _extents = [];
    readonly int _axis;
    float _spacing;
    Margins _padding;
    Vector2 _alignment = new(0, 1);
    bool _isReversed, _isFrozen;
    ChildSize _widths, _heights;

    private protected UiFlow(int axis) => _axis = axis;

    public float Spacing { get => _spacing; set => Set(ref _spacing, value); }

    public Margins Padding { get => _padding; set => Set(ref _padding, value); }

    /// <summary>Where the children lie if there is room to spare: (0, 0) is lower left, (0.5, 1) the middle of the upper edge.</summary>
    public Vector2 Alignment { get => _alignment; set => Set(ref _alignment, value); }

    /// <summary>Whether the last child comes first.</summary>
    public bool IsReversed { get => _isReversed; set => Set(ref _isReversed, value); }

    public ChildSize Widths { get => _widths; set => Set(ref _widths, value); }
    public ChildSize Heights { get => _heights; set => Set(ref _heights, value); }

    /// <summary>Whether the children stay where they are; only <see cref="ArrangeNow"/> still moves them.</summary>
    public bool IsFrozen { get => _isFrozen; set => Set(ref _isFrozen, value); }

    public void ArrangeNow()
    {
        bool wasFrozen = _isFrozen;
        _isFrozen = false;
        Rect.LayoutNow();
        _isFrozen = wasFrozen;
    }

    public float MeasureWanted(int axis, float width)
    {
        GatherChildren();
        float room = width - _padding.Left - _padding.Right, sum = 0, largest = 0;
        int count = 0;
        foreach (var member in _children)
        {
            float memberWidth = axis == UiAxis.Horizontal ? 0 : SizeOf(member, UiAxis.Horizontal, width: 0, room);
            float extent = SizeOf(member, axis, memberWidth, room: 0);
            sum += extent;
            if (extent > 0) count++;
            largest = MathF.Max(largest, extent);
        }
        float padding = axis == UiAxis.Horizontal ? _padding.Left + _padding.Right : _padding.Top + _padding.Bottom;
        return padding + (axis == _axis ? sum + _spacing * Math.Max(0, count - 1) : largest);
    }

    internal void Arrange(Vector2 size)
    {
        if (_isFrozen || !Enabled) return;
        GatherChildren();
        if (_children.Count == 0) return;
        var room = size - new Vector2(_padding.Left + _padding.Right, _padding.Top + _padding.Bottom);
        float used = MeasureChildren(room);
        bool isTooWide = _axis == UiAxis.Horizontal && _widths == ChildSize.Fit && used > room.X;
        if (isTooWide) used = Tighten(used - room.X, used);
        LineUp(room, used);
    }

    /// <summary>Finds out how large the children get, and gives how much of the row or column they fill with the gaps between them.</summary>
    float MeasureChildren(Vector2 room)
    {
        float used = -_spacing;
        _extents.Clear();
        foreach (var member in _children)
        {
            float width = SizeOf(member, UiAxis.Horizontal, width: 0, room.X);
            _extents.Add(new(width, SizeOf(member, UiAxis.Vertical, width, room.Y)));
            used += MeasureStep(_extents[^1]);
        }
        return MathF.Max(used, 0);
    }

    void LineUp(Vector2 room, float used)
    {
        // Measured from the upper left corner: y runs down here.
        Vector2 corner = new(_padding.Left, _padding.Top), share = new(_alignment.X, 1 - _alignment.Y);
        int crossAxis = 1 - _axis;
        var place = corner;
        place[_axis] += (room[_axis] - used) * share[_axis];
        for (int i = 0; i < _children.Count; i++)
        {
            int index = _isReversed ? _children.Count - 1 - i : i;
            var extent = _extents[index];
            place[crossAxis] = corner[crossAxis] + (room[crossAxis] - extent[crossAxis]) * share[crossAxis];
            _children[index].PutInLine(place, extent);
            place[_axis] += MeasureStep(extent);
        }
    }

    /// <summary>The way from the start of one element to that of the next. An empty one takes no room at all.</summary>
    float MeasureStep(Vector2 extent) => extent[_axis] > 0 ? extent[_axis] + _spacing : 0;

    /// <summary>Makes the widest element give way, so that a long text shrinks instead of pushing its icon out.</summary>
    float Tighten(float excess, float used)
    {
        int widest = 0;
        for (int i = 1; i < _extents.Count; i++)
            if (_extents[i].X > _extents[widest].X) widest = i;
        float cut = MathF.Min(excess, _extents[widest].X);
        _extents[widest] -= new Vector2(cut, 0);
        return used - cut;
    }

    void GatherChildren()
    {
        _children.Clear();
        foreach (var child in Rect.Node.Children)
            if (child.Object.Active) _children.Add(child);
    }

    float SizeOf(UiRect member, int axis, float width, float room) => (axis == UiAxis.Horizontal ? _widths : _heights) switch
    {
        ChildSize.Fit => member.MeasureWanted(axis, width),
        ChildSize.Fill when room > 0 => axis == _axis ? (room - _spacing * (_children.Count - 1)) / _children.Count : room,
        ChildSize.Fill => member.MeasureWanted(axis, width),
        _ => member.MeasureOwnExtent(axis, width),
    };

    void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Rect.InvalidateSize();
    }
}
