namespace Quenvar.Engine;

/// <summary>
/// The walkable ground as cells, each with the number of the region it belongs to. Regions are not connected. They are found only when somebody
/// asks for one: cars that park change the ground far more often than anybody looks for a way.
/// </summary>
sealed class GroundGrid
{
    public const float CellWidth = 0.25f;

    const int BlockedMark = 0, FreeMark = -1;

    /// <summary>The marks of all cells: as the floors alone leave them, and with blockers and the numbers of regions.</summary>
    int[] _floors = [], _regions = [];

    int[] _toVisit = [];
    Vector2 _origin;
    bool _hasRegions;

    public int Width { get; private set; }
    public int Depth { get; private set; }

    /// <summary>Starts anew over the floors. <see cref="CloseBlocked"/> has to follow.</summary>
    public void LayFloors(List<WalkableFloor> floors)
    {
        Vector2 min = new(float.PositiveInfinity), max = -min;
        foreach (var floor in floors)
        {
            min = Vector2.Min(min, floor.Ground.Centre - floor.Ground.Reach);
            max = Vector2.Max(max, floor.Ground.Centre + floor.Ground.Reach);
        }
        Clear(min, max);
        foreach (var floor in floors) Mark(_floors, floor.Ground, 0, FreeMark);
    }

    /// <summary>Frees all floors and closes what lies within the margin around blockers.</summary>
    public void CloseBlocked(List<GroundBlocker> blockers, float margin)
    {
        _floors.AsSpan(0, Width * Depth).CopyTo(_regions);
        _hasRegions = false;
        foreach (var blocker in blockers)
            if (blocker.Ground.HasArea) Mark(_regions, blocker.Ground, margin, BlockedMark);
    }

    /// <summary>The region of a cell, 0 if it is blocked or none.</summary>
    public int RegionOf(int cell)
    {
        if (!_hasRegions) FindRegions();
        return cell < 0 ? BlockedMark : _regions[cell];
    }

    public bool IsFree(int column, int row) =>
        (uint)column < Width && (uint)row < Depth && _regions[row * Width + column] != BlockedMark;

    /// <summary>The cell at a point, -1 if it lies outside.</summary>
    public int CellAt(Vector2 point)
    {
        (int column, int row) = ColumnAndRowOf(point);
        return (uint)column < Width && (uint)row < Depth ? row * Width + column : -1;
    }

    public Vector2 MiddleOf(int cell) => _origin + new Vector2(cell % Width + 0.5f, cell / Width + 0.5f) * CellWidth;

    /// <summary>The free cell nearest to a point, of one region or of any (0); -1 if there is none within the distance.</summary>
    public int FindNearest(Vector2 point, float distance, int region = 0)
    {
        int here = CellAt(point);
        if (here >= 0 && Suits(here, region)) return here;

        // Looks through one ring of cells after the other, until none can hold a nearer one.
        (int column, int row) = ColumnAndRowOf(Vector2.Clamp(point, _origin, _origin + new Vector2(Width, Depth) * CellWidth));
        int best = -1;
        float nearest = distance * distance;
        for (int ring = 0; ring <= Math.Max(Width, Depth) && (ring - 1) * CellWidth <= MathF.Sqrt(nearest); ring++)
        {
            for (int y = Math.Max(0, row - ring); y <= Math.Min(Depth - 1, row + ring); y++)
            {
                bool isWholeRow = ring == 0 || Math.Abs(y - row) == ring;
                int step = isWholeRow ? 1 : 2 * ring;
                for (int x = column - ring; x <= column + ring; x += step)
                {
                    if ((uint)x >= Width || !Suits(y * Width + x, region)) continue;
                    float squared = Vector2.DistanceSquared(point, MiddleOf(y * Width + x));
                    if (squared > nearest) continue;
                    nearest = squared;
                    best = y * Width + x;
                }
            }
        }
        return best;
    }

    /// <summary>Whether a straight line crosses free cells only.</summary>
    public bool IsClear(Vector2 from, Vector2 to)
    {
        (int column, int row) = ColumnAndRowOf(from);
        (int lastColumn, int lastRow) = ColumnAndRowOf(to);
        if (!IsFree(column, row)) return false;
        Vector2 offset = to - from, start = (from - _origin) / CellWidth;
        int stepX = Math.Sign(lastColumn - column), stepY = Math.Sign(lastRow - row);
        // The shares of the line that each further cell takes along an axis, and after which it enters the next one.
        float perX = CellWidth / MathF.Abs(offset.X), perY = CellWidth / MathF.Abs(offset.Y);
        float nextX = FindFirstCrossing(start.X, column, stepX, perX), nextY = FindFirstCrossing(start.Y, row, stepY, perY);
        for (int left = Math.Abs(lastColumn - column) + Math.Abs(lastRow - row); left > 0; left--)
        {
            bool alongX = column != lastColumn && (nextX < nextY || row == lastRow);
            // A line through a corner needs both cells beside it.
            if (MathF.Abs(nextX - nextY) < 0.0001f && !(IsFree(column + stepX, row) && IsFree(column, row + stepY))) return false;
            if (alongX)
            {
                column += stepX;
                nextX += perX;
            }
            else
            {
                row += stepY;
                nextY += perY;
            }
            if (!IsFree(column, row)) return false;
        }
        return true;
    }

    /// <summary>The share of a line after which it leaves its first cell along an axis; infinite if it never does.</summary>
    static float FindFirstCrossing(float start, int cell, int step, float sharePerCell)
    {
        if (step == 0) return float.PositiveInfinity;
        return (step > 0 ? cell + 1 - start : start - cell) * sharePerCell;
    }

    /// <summary>Lays the grid over a stretch of ground on which there is no floor yet.</summary>
    void Clear(Vector2 min, Vector2 max)
    {
        int column = (int)MathF.Floor(min.X / CellWidth), row = (int)MathF.Floor(min.Y / CellWidth);
        Width = Math.Max(0, (int)MathF.Ceiling(max.X / CellWidth) - column);
        Depth = Math.Max(0, (int)MathF.Ceiling(max.Y / CellWidth) - row);
        _origin = new Vector2(column, row) * CellWidth;
        if (_regions.Length < Width * Depth)
        {
            int capacity = Math.Max(Width * Depth, 2 * _regions.Length); // ground that has grown once grows again
            _floors = new int[capacity];
            _regions = new int[capacity];
            _toVisit = new int[capacity];
        }
        _floors.AsSpan(0, Width * Depth).Clear();
    }

    /// <summary>Finds out which free cells hang together. Diagonal steps need both cells beside them, so four neighbours say it all.</summary>
    void FindRegions()
    {
        _hasRegions = true;
        int region = 0;
        for (int start = 0; start < Width * Depth; start++)
        {
            if (_regions[start] != FreeMark) continue;
            region++;
            int count = 0;
            Visit(start);
            while (count > 0)
            {
                int cell = _toVisit[--count], column = cell % Width;
                if (column > 0) Visit(cell - 1);
                if (column < Width - 1) Visit(cell + 1);
                if (cell >= Width) Visit(cell - Width);
                if (cell < Width * (Depth - 1)) Visit(cell + Width);
            }

            void Visit(int cell)
            {
                if (_regions[cell] != FreeMark) return;
                _regions[cell] = region;
                _toVisit[count++] = cell;
            }
        }
    }

    bool Suits(int cell, int region) => _regions[cell] != BlockedMark && (region == 0 || _regions[cell] == region);

    (int Column, int Row) ColumnAndRowOf(Vector2 point) =>
        ((int)MathF.Floor((point.X - _origin.X) / CellWidth), (int)MathF.Floor((point.Y - _origin.Y) / CellWidth));

    void Mark(int[] cells, in GroundRectangle area, float margin, int value)
    {
        Vector2 reach = area.Reach + new Vector2(margin);
        (int left, int front) = ColumnAndRowOf(area.Centre - reach);
        (int right, int back) = ColumnAndRowOf(area.Centre + reach);
        for (int row = Math.Max(0, front); row <= Math.Min(Depth - 1, back); row++)
        {
            for (int column = Math.Max(0, left); column <= Math.Min(Width - 1, right); column++)
            {
                int cell = row * Width + column;
                if (margin > 0 ? area.IsWithin(MiddleOf(cell), margin) : area.Contains(MiddleOf(cell))) cells[cell] = value;
            }
        }
    }
}
