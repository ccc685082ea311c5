using System.Runtime.InteropServices;
using Jitter2.Collision;
using Jitter2.LinearMath;

namespace Quenvar.Engine;

/// <summary>
/// All colliders that are on, in one search tree for all scenes. Those in crowds stay out of it,
/// as it would keep count of all that overlap; the few who look for them go through all of them.
/// </summary>
static class ColliderTree
{
    static readonly List<ColliderEntry> Present = [], Crowd = [];
    static readonly List<IDynamicTreeProxy> Found = [];

    static DynamicTree s_tree = NewTree();
    static bool s_bodiesChanged;

    static ColliderTree() => Statics.OnReset(() =>
    {
        Present.Clear();
        Crowd.Clear();
        s_tree = NewTree();
    });

    public static ReadOnlySpan<ColliderEntry> All => CollectionsMarshal.AsSpan(Present);

    public static void Add(ColliderEntry entry)
    {
        entry.Session++;
        entry.Invalidate();
        entry.Refresh();
        entry.Slot = Present.Count;
        Present.Add(entry);
        if (entry.Collider.IgnoresOthersAlike) Crowd.Add(entry);
        else s_tree.AddProxy(entry, active: false);
    }

    /// <summary>Takes a collider out; false if it wasn't there.</summary>
    public static bool Remove(ColliderEntry entry)
    {
        if (!IsPresent(entry)) return false;
        if (entry.Collider.IgnoresOthersAlike) Crowd.Remove(entry);
        else s_tree.RemoveProxy(entry);
        Present[entry.Slot] = Present[^1];
        Present[entry.Slot].Slot = entry.Slot;
        Present.RemoveAt(Present.Count - 1);
        return true;
    }

    public static void MarkBodiesChanged() => s_bodiesChanged = true;

    /// <summary>Moves the tree's entries to where the objects are now.</summary>
    public static void Refresh()
    {
        foreach (ColliderEntry entry in All)
        {
            if (s_bodiesChanged) entry.Invalidate();
            if (entry.Refresh() && !entry.Collider.IgnoresOthersAlike) s_tree.Update(entry);
        }
        s_bodiesChanged = false;
    }

    public static void Refresh(ColliderEntry entry)
    {
        if (entry.Refresh() && IsPresent(entry) && !entry.Collider.IgnoresOthersAlike) s_tree.Update(entry);
    }

    /// <summary>Colliders whose surroundings meet the box. The list is good until the next call.</summary>
    public static List<IDynamicTreeProxy> FindNear(in Box box, bool withCrowd = true)
    {
        Found.Clear();
        s_tree.Query(Found, new JBoundingBox(box.Min, box.Max));
        if (withCrowd)
            foreach (var entry in Crowd)
                if (entry.Bounds.Meets(box)) Found.Add(entry);
        return Found;
    }

    public static List<IDynamicTreeProxy> FindNear(Vector3 rayOrigin, Vector3 rayDirection)
    {
        Found.Clear();
        s_tree.Query(Found, (JVector)rayOrigin, (JVector)rayDirection);
        foreach (var entry in Crowd) Found.Add(entry); // AddRange would allocate
        return Found;
    }

    static bool IsPresent(ColliderEntry entry) => (uint)entry.Slot < Present.Count && Present[entry.Slot] == entry;

    /// <summary>The tree's own list of pairs isn't used, so it may stay empty.</summary>
    static DynamicTree NewTree() => new(static (_, _) => false);
}
