using System.Numerics;

namespace Quenvar.Engine;

/// <summary>All views that are drawn in one go: the same mesh in the same draw queue. Keeps what the graphics card needs and renews what has changed.</summary>
sealed class MeshGroup
{
    /// <summary>How many frames a thing must rest before its shadow is kept.</summary>
    const int Rest = 600;

    static readonly Dictionary<(MeshData, int, bool), MeshGroup> Known = [];

    /// <summary>Low and flat groups come last, so that the floor is not painted where something hides it.</summary>
    internal static readonly List<MeshGroup> All = [];

    /// <summary>A thing has moved or gone whose shadow was kept.</summary>
    internal static bool ShadowsAreStale;

    static MeshGroup() => Statics.OnReset(() =>
    {
        Known.Clear();
        All.Clear();
        ShadowsAreStale = true;
    });

    internal struct Item
    {
        public MeshView View;
        public Instance Instance;
        public Vector3 Middle;
        public float Radius;
        public int Pose, Looks, ChangedIn;

        /// <summary>Its shadow is in the kept map.</summary>
        public bool IsKept;
    }

    internal readonly MeshData Mesh;
    internal readonly int Queue;
    internal readonly bool IsMask;
    Item[] _items = new Item[4];
    int _count;

    MeshGroup(MeshData mesh, int queue, bool isMask) => (Mesh, Queue, IsMask) = (mesh, queue, isMask);

    internal Span<Item> Items => _items.AsSpan(0, _count);

    internal static MeshGroup For(MeshData mesh, int queue, bool isMask)
    {
        if (Known.TryGetValue((mesh, queue, isMask), out var group)) return group;
        group = new(mesh, queue, isMask);
        int lower = All.FindIndex(other => other.Mesh.Bounds.Max.Y < mesh.Bounds.Max.Y);
        All.Insert(lower < 0 ? All.Count : lower, group);
        return Known[(mesh, queue, isMask)] = group;
    }

    internal void Add(MeshView view)
    {
        if (_count == _items.Length) Array.Resize(ref _items, _count * 2);
        _items[_count] = new() { View = view, Pose = -1 };
        (view.Group, view.Slot) = (this, _count++);
    }

    internal void Remove(MeshView view)
    {
        ShadowsAreStale |= _items[view.Slot].IsKept;
        _items[view.Slot] = _items[--_count];
        _items[view.Slot].View.Slot = view.Slot;
        _items[_count] = default;
        view.Group = null;
    }

    /// <summary>Takes over what has moved or changed its colour since the last frame.</summary>
    internal void Refresh(int frame)
    {
        for (int i = _count - 1; i >= 0; i--)
        {
            ref var item = ref _items[i];
            int pose = item.View.PoseVersion, looks = item.View.LooksVersion;
            if (pose == item.Pose && looks == item.Looks) continue;
            if (looks != item.Looks)
            {
                item.View.Regroup();
                if (item.View.Group != this) continue;
            }
            Renew(ref item, pose != item.Pose, frame);
            (item.Pose, item.Looks) = (pose, looks);
        }
    }

    internal static bool IsResting(in Item item, int frame) => frame - item.ChangedIn >= Rest;

    void Renew(ref Item item, bool moved, int frame)
    {
        if (moved)
        {
            var (main, trim, extra, skin) = (item.Instance.Main, item.Instance.Trim, item.Instance.Extra, item.Instance.Skin);
            var place = item.View.Place;
            item.Instance = Instance.At(place) with { Main = main, Trim = trim, Extra = extra, Skin = skin };
            var bounds = Mesh.Bounds;
            item.Middle = Vector3.Transform(bounds.Center, place);
            item.Radius = bounds.Size.Length() / 2 * LargestScale(place);
            // What is new counts as resting: a scene appears in one go and most of it never moves.
            item.ChangedIn = item.Pose == -1 ? frame - Rest : frame;
            ShadowsAreStale |= item.IsKept;
            item.IsKept = false;
        }
        item.View.WriteColours(ref item.Instance);
    }

    static float LargestScale(in Matrix4x4 place) => MathF.Sqrt(MathF.Max(new Vector3(place.M11, place.M12, place.M13).LengthSquared(),
        MathF.Max(new Vector3(place.M21, place.M22, place.M23).LengthSquared(), new Vector3(place.M31, place.M32, place.M33).LengthSquared())));
}
