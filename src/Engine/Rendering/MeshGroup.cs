namespace Quenvar.Engine;

/// <summary>
/// All views that are drawn in one go: the same mesh with the same surface in the same draw queue.
/// Keeps what the graphics card needs and renews what has changed.
/// </summary>
sealed class MeshGroup
{
    /// <summary>
    /// Frames without a move after which a thing counts as resting. What comes with its scene mostly stays, so few are enough; goods and people that
    /// come later soon go on, and each one that does costs all kept shadows.
    /// </summary>
    const int OpeningRestFrames = 30, RestFrames = 1800;

    /// <summary>Frames without a move of any thing of a group after which all of it rests: what was built stays, unlike goods and people.</summary>
    const int QuietFrames = 300;

    /// <summary>A scene is complete this many frames after it has opened.</summary>
    const int OpeningFrames = 60;

    /// <summary>Drawing the kept shadows again pays off once this many things have come to rest.</summary>
    const int MinSettledCount = 40;

    /// <summary>What stirs no farther than this, like a machine that shakes, keeps the shadow it has.</summary>
    const float MaxStirDistance = 0.07f;

    /// <summary>What a new thing has for a version of its pose, before its group has looked.</summary>
    const int NoPose = -1;

    /// <summary>From corner to corner, things below this size are small.</summary>
    const float MaxSmallSize = 1.6f;

    static readonly Dictionary<(MeshData, int Queue, bool IsMask, Surface?), MeshGroup> Known = [];

    /// <summary>
    /// From high to low, so that the floor is not painted where furniture hides it. Small things follow: people and goods have many triangles but
    /// hide little, and a software renderer paints the floor while it is still being told about them.
    /// </summary>
    internal static readonly List<MeshGroup> All = [];

    static int s_settledCount, s_openedFrame;

    /// <summary>Whether the kept shadows are out of date: a thing that has one has moved or gone, or many more could be kept.</summary>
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
        public DrawInstance Instance;
        public Vector3 Middle;

        /// <summary>The thing's middle when it last moved farther than <see cref="MaxStirDistance"/>.</summary>
        public Vector3 SettledMiddle;

        public float Radius;
        public int PoseVersion, LooksVersion, RestsFromFrame;

        /// <summary>Whether the thing's shadow is in the kept shadow map.</summary>
        public bool IsKept;
    }

    internal readonly MeshData Mesh;
    internal readonly int Queue;
    internal readonly bool IsMask;
    internal readonly Surface? Surface;
    Item[] _items;
    int _count, _quietFromFrame;

    MeshGroup(MeshData mesh, int queue, bool isMask, Surface? surface)
    {
        Mesh = mesh;
        Queue = queue;
        IsMask = isMask;
        Surface = surface;
        _items = new Item[surface is null ? 4 : 1]; // a surface is worn by one
    }

    internal Span<Item> Items => _items.AsSpan(0, _count);

    internal static MeshGroup GetOrAdd(MeshData mesh, int queue, bool isMask, Surface? surface)
    {
        var key = (mesh, queue, isMask, surface);
        if (!Known.TryGetValue(key, out var group)) Known[key] = group = Make(mesh, queue, isMask, surface);
        return group;
    }

    static MeshGroup Make(MeshData mesh, int queue, bool isMask, Surface? surface)
    {
        var group = new MeshGroup(mesh, queue, isMask, surface);
        int next = All.FindIndex(other => OrderOf(other.Mesh).CompareTo(OrderOf(mesh)) > 0);
        All.Insert(next < 0 ? All.Count : next, group);
        return group;

        static (bool IsSmall, float Depth) OrderOf(MeshData mesh) => (mesh.Bounds.Size.Length() < MaxSmallSize, -mesh.Bounds.Max.Y);
    }

    internal void Add(MeshView view)
    {
        if (_count == _items.Length) Array.Resize(ref _items, _count * 2);
        _items[_count] = new() { View = view, PoseVersion = NoPose };
        view.Group = this;
        view.Slot = _count++;
    }

    internal void Remove(MeshView view)
    {
        ShadowsAreStale |= _items[view.Slot].IsKept;
        _items[view.Slot] = _items[--_count];
        _items[view.Slot].View.Slot = view.Slot;
        _items[_count] = default;
        view.Group = null;
        if (_count == 0 && Surface is not null) Forget(); // surfaces come and go with what wears them
    }

    void Forget()
    {
        Known.Remove((Mesh, Queue, IsMask, Surface));
        All.Remove(this);
    }

    internal static void Install()
    {
        Scenes.OnOpened += static _ => s_openedFrame = Clock.Frame;
        Scenes.OnUnloaded += static _ => ForgetEmpty();
    }

    /// <summary>Drops groups without members: many models were their scene's own, and would stay for ever.</summary>
    static void ForgetEmpty()
    {
        for (int i = All.Count - 1; i >= 0; i--)
            if (All[i]._count == 0) All[i].Forget();
    }

    /// <summary>Takes over what has moved or changed its looks since the last frame.</summary>
    internal static void RefreshAll(int frame)
    {
        // A view that has changed its draw queue moves to another group, which may be new or have had its turn.
        for (bool hasRegrouped = true; hasRegrouped;)
        {
            hasRegrouped = false;
            for (int i = 0; i < All.Count; i++) hasRegrouped |= All[i].Refresh(frame);
        }
        if (s_settledCount < MinSettledCount) return;
        ShadowsAreStale = true;
        s_settledCount = 0;
    }

    /// <summary>Takes over what has changed in this group; true if a view has gone over to another one.</summary>
    bool Refresh(int frame)
    {
        bool hasLost = false;
        for (int i = _count - 1; i >= 0; i--)
        {
            ref var item = ref _items[i];
            int pose = item.View.PoseVersion, looks = item.View.LooksVersion;
            if (frame == item.RestsFromFrame || (frame == _quietFromFrame && !item.IsKept)) s_settledCount++;
            if (pose == item.PoseVersion && looks == item.LooksVersion) continue;
            if (looks != item.LooksVersion)
            {
                var view = item.View;
                view.Regroup();
                if (view.Group != this)
                {
                    hasLost = true;
                    continue;
                }
            }
            Renew(ref item, pose != item.PoseVersion, frame);
            item.PoseVersion = pose;
            item.LooksVersion = looks;
        }
        return hasLost;
    }

    internal bool IsResting(in Item item, int frame) => frame >= Math.Min(item.RestsFromFrame, _quietFromFrame);

    void Renew(ref Item item, bool hasOtherPose, int frame)
    {
        bool hasMoved = hasOtherPose && TakeOverPose(ref item, frame);
        item.View.WriteColours(ref item.Instance);
        bool isShadowRight = !hasMoved && item.Instance.Main.A == 255;
        if (!item.IsKept || isShadowRight) return;
        ShadowsAreStale = true;
        item.IsKept = false;
    }

    /// <summary>Takes over where a thing stands now; false if it has only stirred.</summary>
    bool TakeOverPose(ref Item item, int frame)
    {
        var transform = item.View.WorldTransform;
        item.Instance = DrawInstance.At(transform); // its colours follow
        item.Middle = Vector3.Transform(Mesh.Bounds.Centre, transform);
        float radiusBefore = item.Radius;
        item.Radius = Mesh.Bounds.Size.Length() / 2 * LargestScale(transform);
        bool isNew = item.PoseVersion == NoPose;
        bool hasMoved = isNew || MathF.Abs(item.Radius - radiusBefore) > MaxStirDistance
            || Vector3.DistanceSquared(item.Middle, item.SettledMiddle) > MaxStirDistance * MaxStirDistance;
        if (!hasMoved) return false;
        bool cameWithScene = isNew && frame < s_openedFrame + OpeningFrames;
        item.SettledMiddle = item.Middle;
        _quietFromFrame = frame + QuietFrames;
        item.RestsFromFrame = frame + (cameWithScene ? OpeningRestFrames : RestFrames);
        return true;
    }

    static float LargestScale(in Matrix4x4 transform)
    {
        float x = new Vector3(transform.M11, transform.M12, transform.M13).LengthSquared();
        float y = new Vector3(transform.M21, transform.M22, transform.M23).LengthSquared();
        float z = new Vector3(transform.M31, transform.M32, transform.M33).LengthSquared();
        return MathF.Sqrt(MathF.Max(x, MathF.Max(y, z)));
    }
}
