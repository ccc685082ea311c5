/*
 * Finds a way between two points on a grid and writes down only the corners it needs. Find takes
 * the straight line if that is clear; otherwise Search fills PathPoints with the middles of the
 * cells from start to goal, and PullStraight thins them out. Costs count in cells, not in world
 * units. Since the buffers are static, one search has to end before the next begins.
 */
namespace Quenvar.Engine;

/// <summary>A* over eight neighbours without cutting corners, then string pulling. All searches share its buffers.</summary>
static class PathSearch
{
    const float DiagonalCost = 1.41421356f;

    /// <summary>
    /// May hold a cell more than once, as Reach queues it again for each cheaper way; Search skips
    /// the outdated entries.
    /// </summary>
    static readonly PriorityQueue<int, float> OpenCells = new();
    static readonly List<Vector2> PathPoints = [];

    static float[] s_costs = [];
    static int[] s_previousCells = [], s_searchNumbers = [];
    static int s_searchNumber;

    /// <summary>Writes the corners after the start, the end included. Both must lie in the same region.</summary>
    public static void Find(GroundGrid grid, Vector2 from, Vector2 to, List<Vector2> corners)
    {
        corners.Clear();
        if (!grid.IsClear(from, to))
        {
            Search(grid, grid.CellAt(from), grid.CellAt(to));
            PullStraight(grid, from, to, corners);
        }
        corners.Add(to);
    }

    static void Search(GroundGrid grid, int start, int goal)
    {
        int count = grid.Width * grid.Depth;
        if (s_costs.Length < count)
        {
            s_costs = new float[count];
            s_previousCells = new int[count];
            s_searchNumbers = new int[count];
        }
        // Counting up outdates the notes of earlier searches at once, so the arrays needn't be
        // cleared: Reach heeds a cost only under the current number.
        s_searchNumber++;
        OpenCells.Clear();
        Reach(grid, start, -1, 0, goal);
        while (OpenCells.TryDequeue(out int cell, out float estimate) && cell != goal)
        {
            float cost = s_costs[cell];
            if (estimate > cost + Estimate(grid, cell, goal) + 0.001f) continue; // reached more cheaply since
            int column = cell % grid.Width, row = cell / grid.Width;
            bool left = grid.IsFree(column - 1, row), right = grid.IsFree(column + 1, row);
            bool front = grid.IsFree(column, row - 1), back = grid.IsFree(column, row + 1);
            if (left) Reach(grid, cell - 1, cell, cost + 1, goal);
            if (right) Reach(grid, cell + 1, cell, cost + 1, goal);
            if (front) Reach(grid, cell - grid.Width, cell, cost + 1, goal);
            if (back) Reach(grid, cell + grid.Width, cell, cost + 1, goal);
            if (left && front && grid.IsFree(column - 1, row - 1)) Reach(grid, cell - grid.Width - 1, cell, cost + DiagonalCost, goal);
            if (right && front && grid.IsFree(column + 1, row - 1)) Reach(grid, cell - grid.Width + 1, cell, cost + DiagonalCost, goal);
            if (left && back && grid.IsFree(column - 1, row + 1)) Reach(grid, cell + grid.Width - 1, cell, cost + DiagonalCost, goal);
            if (right && back && grid.IsFree(column + 1, row + 1)) Reach(grid, cell + grid.Width + 1, cell, cost + DiagonalCost, goal);
        }
        PathPoints.Clear();
        // Follows the links back to the start, whose link is -1. An unreached goal could still
        // hold a link from an older search, so both ends must share a region.
        for (int cell = goal; cell >= 0; cell = s_previousCells[cell]) PathPoints.Add(grid.MiddleOf(cell));
        PathPoints.Reverse();
    }

    /// <summary>Notes a way to a cell, unless this search knows a cheaper one.</summary>
    static void Reach(GroundGrid grid, int cell, int previous, float cost, int goal)
    {
        if (s_searchNumbers[cell] == s_searchNumber && s_costs[cell] <= cost) return;
        s_searchNumbers[cell] = s_searchNumber;
        s_costs[cell] = cost;
        s_previousCells[cell] = previous;
        OpenCells.Enqueue(cell, cost + Estimate(grid, cell, goal));
    }

    static float Estimate(GroundGrid grid, int from, int to)
    {
        int x = Math.Abs(from % grid.Width - to % grid.Width), y = Math.Abs(from / grid.Width - to / grid.Width);
        // Diagonal steps as far as they go, then straight ones: 5 across and 2 along give 5 +
        // 0.414 * 2 = 5.83. Blocked cells only lengthen a way, so this doesn't overestimate.
        return Math.Max(x, y) + (DiagonalCost - 1) * Math.Min(x, y);
    }

    /// <summary>Keeps only the cells that a straight line can't skip.</summary>
    static void PullStraight(GroundGrid grid, Vector2 from, Vector2 to, List<Vector2> corners)
    {
        Vector2 anchor = from;
        for (int i = 1; i < PathPoints.Count; i++)
        {
            Vector2 next = i == PathPoints.Count - 1 ? to : PathPoints[i];
            if (grid.IsClear(anchor, next)) continue;
            // The line from the anchor fails at this point, so the way bends at the one before: if
            // point 4 is hidden, point 3 becomes corner and anchor.
            anchor = PathPoints[i - 1];
            corners.Add(anchor);
        }
    }
}
