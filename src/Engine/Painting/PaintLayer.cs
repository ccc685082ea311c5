using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Quenvar.Engine;

/// <summary>
/// How far something has been worked on: for each cell of a grid, the shares of four looks, such as dirty, foamed and clean.
/// Brushes bring out the look that <see cref="BrushLook"/> names. Places are in units from the middle, across and along.
/// Needs no display: whoever shows the layer takes over the rows that have changed.
/// </summary>
public sealed class PaintLayer
{
    public const int LookCount = 4;

    /// <summary>Side of a cell in units, which is only met roughly, as a layer has whole cells.</summary>
    const float CellSide = 0.05f;

    /// <summary>Cells that are handled in one go; a row always holds a multiple of them.</summary>
    const int LaneCount = 8;

    /// <summary>Multiplied by a number from 0 to 255, gives a cell with that number in all four shares.</summary>
    const uint ToAllShares = 0x01010101;

    readonly uint[] _cells;

    /// <summary>Which cells count: four bits for each, and in each number as many cells as are handled in one go.</summary>
    readonly uint[] _countingMasks;

    readonly Vector2 _corner, _cellSize;
    readonly int _countingCellCount;
    readonly int[] _coveredCells = new int[LookCount];

    /// <summary>Where the brush's look shows first when a look dissolves: from 1 down to 0, each value as often as any other.</summary>
    float[]? _blotches;

    int _firstChangedRow, _endChangedRow;
    bool _isCounted;

    /// <param name="belongs">Tells which places count, for things that don't fill their rectangle.</param>
    public PaintLayer(float width, float depth, Func<Vector2, bool>? belongs = null)
    {
        Columns = Math.Max(1, (int)MathF.Round(width / CellSide / LaneCount)) * LaneCount;
        Rows = Math.Max(1, (int)MathF.Round(depth / CellSide));
        Size = new(width, depth);
        _corner = -Size / 2;
        _cellSize = Size / new Vector2(Columns, Rows);
        _cells = new uint[Columns * Rows];
        _countingMasks = new uint[_cells.Length / LaneCount];
        for (int i = 0; i < _cells.Length; i++)
        {
            if (belongs?.Invoke(_corner + new Vector2(i % Columns + 0.5f, i / Columns + 0.5f) * _cellSize) == false) continue;
            _countingMasks[i / LaneCount] |= 0xFu << (i % LaneCount * LookCount);
            _countingCellCount++;
        }
        Fill();
    }

    public int Columns { get; }
    public int Rows { get; }
    public Vector2 Size { get; }

    /// <summary>The look that brushes bring out, 0 to 3. Setting it changes nothing yet.</summary>
    public int BrushLook { get; set; }

    /// <summary>The four shares of each cell, row by row.</summary>
    public ReadOnlySpan<byte> Cells => MemoryMarshal.AsBytes(_cells.AsSpan());

    /// <summary>Shows the brush's look everywhere.</summary>
    public void Fill()
    {
        Array.Fill(_cells, FullShareOf(BrushLook));
        MarkChanged(0, Rows);
    }

    /// <summary>Takes over what <see cref="Cells"/> were at another time.</summary>
    public void Restore(ReadOnlySpan<byte> cells)
    {
        cells.CopyTo(MemoryMarshal.AsBytes(_cells.AsSpan()));
        MarkChanged(0, Rows);
    }

    /// <summary>Paints with a round brush that goes from one place to another, or stays where it is.</summary>
    /// <param name="softness">Width of the edge, inside the brush.</param>
    public void Stroke(Vector2 from, Vector2 to, float radius, float softness = 0.15f) =>
        Paint(new Line(from, to - from, radius), Vector2.Min(from, to) - new Vector2(radius), Vector2.Max(from, to) + new Vector2(radius), softness);

    /// <summary>Paints a rectangle.</summary>
    /// <param name="turnRadians">Turns the rectangle from across to along.</param>
    public void Stamp(Vector2 middle, Vector2 size, float turnRadians = 0, float softness = 0.05f)
    {
        var (sin, cos) = MathF.SinCos(turnRadians);
        var reach = new Vector2(MathF.Abs(cos) * size.X + MathF.Abs(sin) * size.Y, MathF.Abs(sin) * size.X + MathF.Abs(cos) * size.Y) / 2;
        Paint(new Rectangle(middle, size / 2, sin, cos), middle - reach, middle + reach, softness);
    }

    /// <summary>Lets one look go over into another everywhere, as wet places dry.</summary>
    /// <param name="share">How much of a whole share, at least a 255th.</param>
    public void ChangeLook(int from, int into, float share)
    {
        var max = Vector256.Create((uint)Math.Clamp(share * 255, 1, 255));
        var changed = Vector256<uint>.Zero;
        for (int i = 0; i < _cells.Length; i += LaneCount)
        {
            var cells = Vector256.LoadUnsafe(ref _cells[i]);
            var moved = Vector256.Min(ShareOf(cells, from), max);
            var room = Vector256.Min(ShareOf(cells, into), Vector256.Create(255u) - moved);
            changed |= moved;
            cells = (cells & ~Vector256.Create(FullShareOf(into))) - (moved << ShiftOf(from)) + ((room + moved) << ShiftOf(into));
            cells.StoreUnsafe(ref _cells[i]);
        }
        if (changed != Vector256<uint>.Zero) MarkChanged(0, Rows);
    }

    /// <summary>Lets the brush's look grow over another in blotches. What has gone stays gone.</summary>
    /// <param name="leftShare">How much of the look is left, from 1 to 0.</param>
    /// <param name="softness">Width of the blotches' soft edge, on the same scale as the value.</param>
    public void Dissolve(int look, float leftShare, float softness)
    {
        _blotches ??= DrawBlotches();
        for (int i = 0; i < _cells.Length; i++)
        {
            uint max = (uint)(255 * (1 - Math.Clamp((_blotches[i] - leftShare) / softness, 0, 1)));
            uint share = (_cells[i] >> ShiftOf(look)) & 255, own = (_cells[i] >> ShiftOf(BrushLook)) & 255;
            if (share <= max) continue;
            uint raised = Math.Min(own + share - max, 255);
            _cells[i] += ((raised - own) << ShiftOf(BrushLook)) - ((share - max) << ShiftOf(look));
        }
        MarkChanged(0, Rows);
    }

    /// <summary>How much of the thing shows a look, 0 to 1. A cell counts from half a share on.</summary>
    public float GetCoveredShare(int look)
    {
        if (!_isCounted) CountCoveredCells();
        return _coveredCells[look] / (float)_countingCellCount;
    }

    /// <summary>The middle of the patch that shows most of a look, unless some of it is left in the patch where the last place lies.</summary>
    public Vector2 FindPatch(int look, Vector2 lastPlace)
    {
        const int patchesAcross = 5, patchesAlong = 3;
        const float negligibleShare = 0.25f;
        Span<int> counts = stackalloc int[patchesAcross * patchesAlong];
        for (int i = 0; i < _cells.Length; i++)
            if (((_cells[i] >> ShiftOf(look)) & 255) > 127) counts[PatchAt(i % Columns, i / Columns)]++;
        var (column, row) = ((lastPlace - _corner) / _cellSize) is var cell ? ((int)cell.X, (int)cell.Y) : default;
        int best = PatchAt(Math.Clamp(column, 0, Columns - 1), Math.Clamp(row, 0, Rows - 1));
        if (counts[best] < negligibleShare * _cells.Length / counts.Length)
            for (int i = 0; i < counts.Length; i++)
                if (counts[i] > counts[best]) best = i;
        return _corner + new Vector2(best % patchesAcross + 0.5f, best / patchesAcross + 0.5f) * Size / new Vector2(patchesAcross, patchesAlong);

        int PatchAt(int x, int y) => y * patchesAlong / Rows * patchesAcross + x * patchesAcross / Columns;
    }

    /// <summary>The rows that have changed since the last call.</summary>
    public Range TakeChanges()
    {
        var changes = _firstChangedRow < _endChangedRow ? _firstChangedRow.._endChangedRow : ..0;
        _firstChangedRow = Rows;
        _endChangedRow = 0;
        return changes;
    }

    void Paint<T>(T brush, Vector2 low, Vector2 high, float softness) where T : struct, IBrush
    {
        (low, high) = ((low - _corner) / _cellSize, (high - _corner) / _cellSize);
        int firstRow = Math.Max((int)low.Y, 0), endRow = Math.Min((int)MathF.Ceiling(high.Y), Rows);
        int first = Math.Max((int)low.X, 0) / LaneCount * LaneCount, end = Math.Min((int)MathF.Ceiling(high.X), Columns);
        if (firstRow >= endRow || first >= end) return;

        var own = Vector256.Create(FullShareOf(BrushLook));
        var steepness = Vector256.Create(255 / MathF.Max(softness, 0.001f));
        var across = (Vector256<float>.Indices + Vector256.Create(0.5f)) * _cellSize.X + Vector256.Create(_corner.X);
        for (int row = firstRow; row < endRow; row++)
        {
            var along = Vector256.Create(_corner.Y + (row + 0.5f) * _cellSize.Y);
            for (int column = first; column < end; column += LaneCount)
            {
                var depth = brush.MeasureDepth(across + Vector256.Create(column * _cellSize.X), along) * steepness;
                depth = Vector256.Min(Vector256.Max(depth, Vector256<float>.Zero), Vector256.Create(255f));
                var strength = Vector256.ConvertToInt32(depth).AsUInt32();
                ref uint cell = ref _cells[row * Columns + column];
                var cells = Vector256.LoadUnsafe(ref cell);

                // A stroke over an edge leaves it as soft as it was; the other looks make room.
                var raised = Vector256.Max(cells.AsByte(), (strength * ToAllShares).AsByte()).AsUInt32();
                var rest = Vector256.Min(cells.AsByte(), (~(ShareOf(raised, BrushLook) * ToAllShares)).AsByte()).AsUInt32();
                Vector256.ConditionalSelect(own, raised, rest).StoreUnsafe(ref cell);
            }
        }
        MarkChanged(firstRow, endRow);
    }

    float[] DrawBlotches()
    {
        const float blotchSize = 0.45f;
        var heights = new float[_cells.Length];
        for (int i = 0; i < heights.Length; i++)
            heights[i] = Noise.At(i % Columns * _cellSize.X / blotchSize, i / Columns * _cellSize.Y / blotchSize);
        int[] order = [.. Enumerable.Range(0, heights.Length)];
        Array.Sort(heights, order);
        for (int rank = 0; rank < order.Length; rank++) heights[order[rank]] = (rank + 1f) / order.Length;
        return heights;
    }

    void MarkChanged(int firstRow, int endRow)
    {
        _firstChangedRow = Math.Min(_firstChangedRow, firstRow);
        _endChangedRow = Math.Max(_endChangedRow, endRow);
        _isCounted = false;
    }

    /// <summary>Counts for each look the cells that show it. Half a share and more sets the highest bit.</summary>
    void CountCoveredCells()
    {
        Array.Clear(_coveredCells);
        for (int i = 0; i < _countingMasks.Length; i++)
        {
            uint halves = Vector256.LoadUnsafe(ref _cells[i * LaneCount]).AsByte().ExtractMostSignificantBits() & _countingMasks[i];
            for (int look = 0; look < LookCount; look++) _coveredCells[look] += BitOperations.PopCount(halves & (0x11111111u << look));
        }
        _isCounted = true;
    }

    /// <summary>How many bits lie below a look's share in a cell.</summary>
    static int ShiftOf(int look) => look * 8;

    /// <summary>A cell that shows one look alone.</summary>
    static uint FullShareOf(int look) => 255u << ShiftOf(look);

    static Vector256<uint> ShareOf(Vector256<uint> cells, int look) => (cells >> ShiftOf(look)) & Vector256.Create(255u);

    /// <summary>Tells how deep places lie inside a brush; outside the depth is negative.</summary>
    interface IBrush
    {
        Vector256<float> MeasureDepth(Vector256<float> across, Vector256<float> along);
    }

    readonly struct Line(Vector2 from, Vector2 direction, float radius) : IBrush
    {
        readonly float _perLength = 1 / MathF.Max(direction.LengthSquared(), 1e-9f);

        public Vector256<float> MeasureDepth(Vector256<float> across, Vector256<float> along)
        {
            (across, along) = (across - Vector256.Create(from.X), along - Vector256.Create(from.Y));
            var share = Vector256.Min(Vector256.Max((across * direction.X + along * direction.Y) * _perLength, Vector256<float>.Zero),
                Vector256<float>.One);
            (across, along) = (across - share * direction.X, along - share * direction.Y);
            return Vector256.Create(radius) - Vector256.Sqrt(across * across + along * along);
        }
    }

    readonly struct Rectangle(Vector2 middle, Vector2 half, float sin, float cos) : IBrush
    {
        public Vector256<float> MeasureDepth(Vector256<float> across, Vector256<float> along)
        {
            (across, along) = (across - Vector256.Create(middle.X), along - Vector256.Create(middle.Y));
            var (x, y) = (across * cos + along * sin, along * cos - across * sin);
            return Vector256.Min(Vector256.Create(half.X) - Vector256.Abs(x), Vector256.Create(half.Y) - Vector256.Abs(y));
        }
    }
}
