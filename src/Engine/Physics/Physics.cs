using Jitter2.Collision;
using Jitter2.LinearMath;

namespace Quenvar.Engine;

/// <summary>What a cast met: at distance 0 if the shape was already overlapped at the start.</summary>
public readonly record struct CastHit(Collider Collider, float Distance, Vector3 Point);

/// <summary>
/// Questions about the colliders as they stand right now, triggers included. Answers go into the caller's buffer,
/// which gives the number of answers wanted; the count found comes back. Casts are ordered by distance, then instance id, overlaps by instance id.
/// </summary>
public static class Physics
{
    internal static void Install() => FrameLoop.AddWork(FramePhase.PhysicsContacts, Contacts.Step);

    public static int RayCast(Vector3 origin, Vector3 direction, float maxDistance, Span<CastHit> hits, int layerMask = PhysicsLayers.AllMask)
    {
        Vector3 way = direction.Normalised();
        ColliderTree.Refresh();
        int count = 0;
        foreach (var proxy in ColliderTree.FindNear(origin, way))
        {
            var entry = (ColliderEntry)proxy;
            if (!IsOnLayer(entry, layerMask)) continue;
            if (!NarrowPhase.RayCast(entry.RoundBox, entry.Rotation, entry.Position, origin, way, out float at, out _) || at > maxDistance) continue;
            Insert(hits, ref count, new(entry.Collider, at, origin + way * at));
        }
        return count;
    }

    /// <summary>The nearest hit of a ray.</summary>
    public static bool RayCast(Vector3 origin, Vector3 direction, float maxDistance, out CastHit hit, int layerMask = PhysicsLayers.AllMask)
    {
        hit = default;
        return RayCast(origin, direction, maxDistance, new Span<CastHit>(ref hit), layerMask) > 0;
    }

    public static int SphereCast(
        Vector3 centre, float radius, Vector3 direction, float maxDistance, Span<CastHit> hits, int layerMask = PhysicsLayers.AllMask) =>
        Cast(RoundBox.Sphere(radius), centre, Quaternion.Identity, direction, maxDistance, hits, layerMask);

    /// <summary>Moves a box of the given full size, turned by a rotation.</summary>
    public static int BoxCast(
        Vector3 centre, Vector3 size, Quaternion rotation,
        Vector3 direction, float maxDistance, Span<CastHit> hits, int layerMask = PhysicsLayers.AllMask) =>
        Cast(RoundBox.Box(size / 2), centre, rotation, direction, maxDistance, hits, layerMask);

    public static int OverlapSphere(Vector3 centre, float radius, Span<Collider> found, int layerMask = PhysicsLayers.AllMask) =>
        Overlap(RoundBox.Sphere(radius), centre, Quaternion.Identity, found, layerMask);

    /// <summary>Finds what a capsule around the way between two points overlaps.</summary>
    public static int OverlapCapsule(Vector3 from, Vector3 to, float radius, Span<Collider> found, int layerMask = PhysicsLayers.AllMask)
    {
        Vector3 offset = to - from;
        var rotation = Rotations.LookRotation(offset, Quaternion.Identity) * Quaternion.CreateFromAxisAngle(Vector3.UnitX, MathF.PI / 2);
        return Overlap(RoundBox.Capsule(radius, offset.Length() + radius * 2), (from + to) / 2, rotation, found, layerMask);
    }

    public static int OverlapBox(Vector3 centre, Vector3 size, Quaternion rotation, Span<Collider> found, int layerMask = PhysicsLayers.AllMask) =>
        Overlap(RoundBox.Box(size / 2), centre, rotation, found, layerMask);

    /// <summary>Whether two colliders overlap where they stand, even if one is switched off.</summary>
    public static bool Overlaps(Collider a, Collider b) => a && b && a.FreshEntry.Overlaps(b.FreshEntry);

    static int Cast(
        in RoundBox shape, Vector3 from, Quaternion rotation, Vector3 direction, float maxDistance, Span<CastHit> hits, int layerMask)
    {
        Vector3 way = direction.Normalised();
        ColliderTree.Refresh();
        Box start = shape.Bounds(from, rotation);
        Box path = start.Including(new(start.Min + way * maxDistance, start.Max + way * maxDistance));
        int count = 0;
        foreach (var proxy in ColliderTree.FindNear(path))
        {
            var entry = (ColliderEntry)proxy;
            if (!IsOnLayer(entry, layerMask) || !entry.Bounds.Meets(path)) continue;
            bool isMet = NarrowPhase.Sweep(
                shape, entry.RoundBox, rotation, entry.Rotation, from, entry.Position, way, JVector.Zero,
                out _, out JVector point, out _, out float at);
            if (isMet && at <= maxDistance) Insert(hits, ref count, new(entry.Collider, at, at > 0 ? point : from));
        }
        return count;
    }

    static int Overlap(in RoundBox shape, Vector3 position, Quaternion rotation, Span<Collider> found, int layerMask)
    {
        ColliderTree.Refresh();
        Box bounds = shape.Bounds(position, rotation);
        int count = 0;
        foreach (var proxy in ColliderTree.FindNear(bounds))
        {
            var entry = (ColliderEntry)proxy;
            if (!IsOnLayer(entry, layerMask) || !entry.Overlaps(shape, position, rotation, bounds)) continue;
            int index = count;
            while (index > 0 && found[index - 1].InstanceId > entry.Id) index--;
            InsertAt(found, ref count, index, entry.Collider);
        }
        return count;
    }

    static bool IsOnLayer(ColliderEntry entry, int layerMask) => PhysicsLayers.Includes(layerMask, entry.Collider.Object.Layer);

    static void Insert(Span<CastHit> hits, ref int count, CastHit hit)
    {
        int index = count;
        while (index > 0 && IsBefore(hit, hits[index - 1])) index--;
        InsertAt(hits, ref count, index, hit);
    }

    static bool IsBefore(in CastHit a, in CastHit b) =>
        a.Distance < b.Distance || a.Distance == b.Distance && a.Collider.InstanceId < b.Collider.InstanceId;

    /// <summary>Puts an entry into its place. A full buffer loses its last one.</summary>
    static void InsertAt<T>(Span<T> entries, ref int count, int index, T entry)
    {
        if (index == entries.Length) return;
        if (count < entries.Length) count++;
        entries[index..(count - 1)].CopyTo(entries[(index + 1)..]);
        entries[index] = entry;
    }
}
