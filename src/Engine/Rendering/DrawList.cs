using System.Runtime.InteropServices;

namespace Quenvar.Engine;

/// <summary>What one draw call shows of its instances: parts of a model, or flat things that need no mesh.</summary>
public enum DrawPart { Solid, Clear, Contact, Particles }

/// <summary>One draw call: a run of instances that look alike.</summary>
public readonly record struct DrawRun(DrawPart Part, MeshData? Mesh, Surface? Surface, int First, int Count);

/// <summary>
/// All that one picture shows, ready for the graphics card: the instances in one array, and the calls of each pass in their order.
/// The painter of the world asks for it once a frame; it keeps its arrays, so steady play allocates nothing.
/// </summary>
public sealed class DrawList
{
    /// <summary>
    /// How things of a group are sorted. Those that throw a shadow lie side by side, and so do near ones and far ones:
    /// each pass finds its instances in one row. Some stand beside the picture and only their shadows fall into it.
    /// </summary>
    enum SolidKind : byte { NearWithoutShadow, Near, OnlyShadow, Far, FarWithoutShadow, Hidden }

    /// <summary>Eyes and fingers throw no shadow of their own while they move: they lie in that of what they sit on.</summary>
    const float MinShadowRadius = 0.13f;

    /// <summary>Bands and other things as thin as this throw no shadow: they lie on what carries them.</summary>
    const float MinShadowHeight = 0.04f;

    /// <summary>Something that shows through or has a late queue number, before it finds its place from back to front.</summary>
    readonly record struct SortedDraw(int Queue, float Distance, DrawPart Part, MeshData? Mesh, Surface? Surface, int First, int Count);

    static readonly Comparison<SortedDraw> BackToFront = (a, b) =>
        a.Queue != b.Queue ? a.Queue.CompareTo(b.Queue) : b.Distance.CompareTo(a.Distance);

    readonly List<DrawInstance> _instances = [];
    readonly List<DrawRun> _shadows = [], _solid = [], _contacts = [], _late = [];

    /// <summary>What comes late before it is sorted, and the instances it is made of.</summary>
    readonly List<SortedDraw> _unsorted = [];
    readonly List<DrawInstance> _loose = [];

    readonly Heaps _heaps = new();
    SolidKind[] _kinds = new SolidKind[64];
    Range _marks, _lines;

    public ReadOnlySpan<DrawInstance> Instances => CollectionsMarshal.AsSpan(_instances);

    /// <summary>What casts shadows; from <see cref="Gather"/> only what moves.</summary>
    public ReadOnlySpan<DrawRun> Shadows => CollectionsMarshal.AsSpan(_shadows);

    public ReadOnlySpan<DrawRun> Solid => CollectionsMarshal.AsSpan(_solid);
    public ReadOnlySpan<DrawRun> Contacts => CollectionsMarshal.AsSpan(_contacts);

    /// <summary>What shows through or was given a late queue number, in order. Its solid parts hide what comes later.</summary>
    public ReadOnlySpan<DrawRun> Late => CollectionsMarshal.AsSpan(_late);

    public Range Marks => _marks;
    public Range Lines => _lines;
    public int TriangleCount { get; private set; }

    /// <summary>Takes over what the scene has changed. True if shadows kept from earlier frames are wrong now.</summary>
    public static bool Refresh()
    {
        MeshGroup.RefreshAll(Clock.Frame);
        return MeshGroup.ShadowsAreStale;
    }

    /// <summary>Lists the shadows of all that rests and reaches the shadow map. From now on they count as kept.</summary>
    public void GatherResting(in Matrix4x4 worldToShadow)
    {
        Clear();
        MeshGroup.ShadowsAreStale = false;
        foreach (var group in MeshGroup.All)
        {
            if (group.Queue >= Material.TransparentQueue || group.IsMask || !group.Mesh.ThrowsShadow) continue;
            int first = _instances.Count;
            foreach (ref var item in group.Items)
            {
                item.IsKept = group.IsResting(item, Clock.Frame) && item.Instance.Main.A == 255 && Reaches(item, worldToShadow);
                if (item.IsKept) _instances.Add(item.Instance);
            }
            Add(_shadows, DrawPart.Solid, group.Mesh.ShadowForm, first, _instances.Count - first);
        }
    }

    /// <summary>Lists what the lens sees, and what throws a shadow there.</summary>
    /// <param name="coarseBelowShare">Models get their coarse form where a unit of length takes less than this share of the picture's height.</param>
    public void Gather(in Lens lens, Vector3 toSun, float coarseBelowShare)
    {
        Clear();
        float halfHeightPerDistance = MathF.Tan(lens.Eye.FieldOfViewDegrees * Angles.RadiansPerDegree / 2);
        float coarseFromDistance = 0.5f / (halfHeightPerDistance * MathF.Max(coarseBelowShare, 0.0001f));
        FindHeaps();
        foreach (var group in MeshGroup.All)
        {
            if (group.Queue >= Material.TransparentQueue || group.IsMask)
            {
                GatherLate(group, lens, toSun);
                continue;
            }
            GatherSolid(group, group.Mesh, lens, toSun, coarseFromDistance);
            if (group.Mesh.Covered is { } covered) GatherSolid(group, covered, lens, toSun, coarseFromDistance);
        }
        foreach (var emitter in ParticleEmitter.All)
        {
            int first = _loose.Count;
            emitter.Write(_loose);
            if (_loose.Count == first) continue;
            _unsorted.Add(new(Material.TransparentQueue, MeasureDistance(lens, emitter.Position), DrawPart.Particles, null, null,
                first, _loose.Count - first));
        }
        SortLate();
        _marks = AddFlatShapes(FloorMark.All);
        _lines = AddFlatShapes(DashedLine.All);
    }

    void FindHeaps()
    {
        _heaps.Clear();
        foreach (var group in MeshGroup.All)
        {
            if (group.Mesh.Covered is null) continue;
            foreach (ref readonly var item in group.Items)
                if (item.Radius > 0) _heaps.Add(item.Middle);
        }
    }

    /// <param name="group">Where to look.</param>
    /// <param name="mesh">The group's own model, or what is drawn of it where it is covered: only things that show it so are listed.</param>
    /// <param name="lens">What the picture shows.</param>
    /// <param name="toSun">Against the way of the light.</param>
    /// <param name="coarseFromDistance">How far away coarse forms begin.</param>
    void GatherSolid(MeshGroup group, MeshData mesh, in Lens lens, Vector3 toSun, float coarseFromDistance)
    {
        var items = group.Items;
        if (_kinds.Length < items.Length) _kinds = new SolidKind[items.Length * 2];
        Span<int> counts = stackalloc int[(int)SolidKind.Hidden + 1];
        coarseFromDistance *= mesh.FineDistanceScale;
        bool hasClear = mesh.SolidIndexCount < mesh.Indices.Length, canBeCovered = group.Mesh.Covered is not null, isCovered = mesh != group.Mesh;
        for (int i = 0; i < items.Length; i++)
        {
            ref readonly var item = ref items[i];
            _kinds[i] = SolidKind.Hidden;
            if (Shows(item, lens, toSun) && (!canBeCovered || _heaps.IsCovered(item.Middle) == isCovered))
            {
                float distance = MeasureDistance(lens, item.Middle);
                bool isNear = mesh.Coarse is null || distance < coarseFromDistance;
                if (item.Instance.Main.A < 255) AddLate(item, group, mesh, distance, DrawPart.Solid);
                else _kinds[i] = KindOf(item, mesh, lens, isNear);
                if (hasClear) AddLate(item, group, isNear ? mesh : mesh.Coarse!, distance, DrawPart.Clear);
            }
            counts[(int)_kinds[i]]++;
        }

        int first = _instances.Count, firstShadow = first + counts[(int)SolidKind.NearWithoutShadow];
        int nearCount = counts[(int)SolidKind.NearWithoutShadow] + counts[(int)SolidKind.Near];
        int farCount = counts[(int)SolidKind.Far] + counts[(int)SolidKind.FarWithoutShadow];
        int firstFar = first + nearCount + counts[(int)SolidKind.OnlyShadow], end = firstFar + farCount;
        if (end == first) return;
        CollectionsMarshal.SetCount(_instances, end);
        var all = CollectionsMarshal.AsSpan(_instances);
        Span<int> nextIndices = [first, firstShadow, first + nearCount, firstFar, firstFar + counts[(int)SolidKind.Far]];
        for (int i = 0; i < items.Length; i++)
            if (_kinds[i] != SolidKind.Hidden) all[nextIndices[(int)_kinds[i]]++] = items[i].Instance;

        int endOfShadows = end - counts[(int)SolidKind.FarWithoutShadow];
        Add(_shadows, DrawPart.Solid, group.Mesh.ShadowForm, firstShadow, endOfShadows - firstShadow);
        Add(_solid, DrawPart.Solid, mesh, first, nearCount, group.Surface);
        Add(_solid, DrawPart.Solid, mesh.Coarse ?? mesh, firstFar, farCount, group.Surface);
        if (mesh.Footprints.Length > 0) Add(_contacts, DrawPart.Contact, mesh, first, end - first);
    }

    static SolidKind KindOf(in MeshGroup.Item item, MeshData mesh, in Lens lens, bool isNear)
    {
        bool needsNoShadow = item.IsKept || !mesh.ThrowsShadow || mesh.Bounds.Size.Y < MinShadowHeight || item.Radius < MinShadowRadius;
        if (!lens.Sees(item.Middle, item.Middle, item.Radius)) return needsNoShadow ? SolidKind.Hidden : SolidKind.OnlyShadow;
        if (needsNoShadow) return isNear ? SolidKind.NearWithoutShadow : SolidKind.FarWithoutShadow;
        return isNear ? SolidKind.Near : SolidKind.Far;
    }

    void GatherLate(MeshGroup group, in Lens lens, Vector3 toSun)
    {
        foreach (ref readonly var item in group.Items)
        {
            if (!Shows(item, lens, toSun)) continue;
            float distance = MeasureDistance(lens, item.Middle);
            AddLate(item, group, group.Mesh, distance, DrawPart.Solid);
            if (group.Mesh.SolidIndexCount < group.Mesh.Indices.Length) AddLate(item, group, group.Mesh, distance, DrawPart.Clear);
        }
    }

    void AddLate(in MeshGroup.Item item, MeshGroup group, MeshData mesh, float distance, DrawPart part)
    {
        // A mask is drawn fully clear: it changes no colour, only the depth that hides what follows.
        _loose.Add(group.IsMask ? item.Instance with { Main = item.Instance.Main.WithOpacity(0) } : item.Instance);
        _unsorted.Add(new(Math.Max(group.Queue, Material.TransparentQueue), distance, part, mesh, group.Surface, _loose.Count - 1, 1));
    }

    /// <summary>Sorts what comes late from back to front. Neighbours that look alike share a call.</summary>
    void SortLate()
    {
        _unsorted.Sort(BackToFront);
        foreach (var late in _unsorted)
        {
            int first = _instances.Count;
            for (int i = 0; i < late.Count; i++) _instances.Add(_loose[late.First + i]);
            var last = _late.Count > 0 ? _late[^1] : default;
            bool looksAlike = _late.Count > 0 && last.Part == late.Part && last.Mesh == late.Mesh && last.Surface == late.Surface;
            if (looksAlike) _late[^1] = last with { Count = last.Count + late.Count };
            else _late.Add(new(late.Part, late.Mesh, late.Surface, first, late.Count));
        }
    }

    Range AddFlatShapes<T>(List<T> all) where T : IFlatShape
    {
        int first = _instances.Count;
        foreach (var one in all) _instances.Add(one.ToInstance());
        return first.._instances.Count;
    }

    static bool Shows(in MeshGroup.Item item, in Lens lens, Vector3 toSun) =>
        item.Radius > 0 && lens.Sees(item.Middle, item.Middle - toSun * MathF.Max(0, item.Middle.Y / toSun.Y), item.Radius);

    /// <summary>Whether a thing throws its shadow into the shadow map, whose sides lie at -1 and 1.</summary>
    static bool Reaches(in MeshGroup.Item item, in Matrix4x4 worldToShadow)
    {
        var middle = Vector3.Abs(Vector3.Transform(item.Middle, worldToShadow));
        return middle.X < 1 + item.Radius * new Vector3(worldToShadow.M11, worldToShadow.M21, worldToShadow.M31).Length()
            && middle.Y < 1 + item.Radius * new Vector3(worldToShadow.M12, worldToShadow.M22, worldToShadow.M32).Length();
    }

    static float MeasureDistance(in Lens lens, Vector3 place) => Vector3.Dot(place - lens.Eye.Position, lens.Forward);

    void Add(List<DrawRun> calls, DrawPart part, MeshData mesh, int first, int count, Surface? surface = null)
    {
        if (count == 0) return;
        calls.Add(new(part, mesh, surface, first, count));
        if (ReferenceEquals(calls, _solid)) TriangleCount += mesh.TriangleCount * count;
    }

    void Clear()
    {
        _instances.Clear();
        _loose.Clear();
        _unsorted.Clear();
        _shadows.Clear();
        _solid.Clear();
        _contacts.Clear();
        _late.Clear();
        TriangleCount = 0;
    }
}
