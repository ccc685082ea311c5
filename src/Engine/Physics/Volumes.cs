using System.Runtime.InteropServices;
using Jitter2.Collision;
using Jitter2.LinearMath;

namespace Quenvar.Engine;

/// <summary>
/// All colliders that are on, in one search tree for all scenes. Those in crowds stay out of it, as it would keep count of all that overlap;
/// the few who look for them go through all of them.
/// </summary>
static class Volumes
{
    static readonly List<Volume> Present = [], Crowd = [];
    static readonly List<IDynamicTreeProxy> Found = [];

    static DynamicTree s_tree = NewTree();
    static bool s_bodiesChanged;

    static Volumes() => Statics.OnReset(() =>
    {
        Present.Clear();
        Crowd.Clear();
        s_tree = NewTree();
    });

    public static ReadOnlySpan<Volume> All => CollectionsMarshal.AsSpan(Present);

    public static void Add(Volume volume)
    {
        volume.Session++;
        volume.Invalidate();
        volume.Refresh();
        volume.Slot = Present.Count;
        Present.Add(volume);
        if (volume.Collider.IsInCrowd) Crowd.Add(volume);
        else s_tree.AddProxy(volume, false);
    }

    /// <summary>False if it wasn't there.</summary>
    public static bool Remove(Volume volume)
    {
        if (!IsPresent(volume)) return false;
        if (volume.Collider.IsInCrowd) Crowd.Remove(volume);
        else s_tree.RemoveProxy(volume);
        Present[volume.Slot] = Present[^1];
        Present[volume.Slot].Slot = volume.Slot;
        Present.RemoveAt(Present.Count - 1);
        return true;
    }

    public static void BodiesChanged() => s_bodiesChanged = true;

    /// <summary>Moves the tree's entries to where the objects are now.</summary>
    public static void Refresh()
    {
        foreach (Volume volume in All)
        {
            if (s_bodiesChanged) volume.Invalidate();
            if (volume.Refresh() && !volume.Collider.IsInCrowd) s_tree.Update(volume);
        }
        s_bodiesChanged = false;
    }

    public static void Refresh(Volume volume)
    {
        if (volume.Refresh() && IsPresent(volume) && !volume.Collider.IsInCrowd) s_tree.Update(volume);
    }

    /// <summary>Those whose surroundings meet the box; good until the next call.</summary>
    public static List<IDynamicTreeProxy> Near(in Box box, bool withCrowd = true)
    {
        Found.Clear();
        s_tree.Query(Found, new JBoundingBox(box.Min, box.Max));
        if (withCrowd)
            foreach (var volume in Crowd)
                if (volume.Bounds.Meets(box)) Found.Add(volume);
        return Found;
    }

    public static List<IDynamicTreeProxy> Near(Vector3 rayOrigin, Vector3 rayDirection)
    {
        Found.Clear();
        s_tree.Query(Found, (JVector)rayOrigin, (JVector)rayDirection);
        foreach (var volume in Crowd) Found.Add(volume); // AddRange would allocate
        return Found;
    }

    static bool IsPresent(Volume volume) => (uint)volume.Slot < Present.Count && Present[volume.Slot] == volume;

    /// <summary>The tree's own list of pairs isn't used, so it may stay empty.</summary>
    static DynamicTree NewTree() => new(static (_, _) => false);
}
