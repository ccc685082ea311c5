/*
 * Keeps the switched-on components sorted by Compare and calls their start, physics, frame and
 * late-frame hooks when FrameLoop asks. Join and Leave put a component into the lists its kind
 * needs and take it out again; one that hasn't started also waits in NotStarted until RunStarts.
 * Each walk runs over a snapshot, since hooks may change the lists meanwhile. Removal searches by
 * the sort key, so whatever Compare reads must not change while a component is listed.
 */
using System.Buffers;

namespace Quenvar.Engine;

/// <summary>The components that are on, one list for each hook that runs all the time, kept in the order of calling.</summary>
static class HookLists
{
    static readonly HookList PhysicsSteps = new(), Frames = new(), LateFrames = new();
    static readonly List<Component> NotStarted = [], NowStarting = [];

    static HookLists() => Statics.OnReset(NotStarted.Clear);

    /// <summary>
    /// Lower Order goes first, then the place in the hierarchy, then the older id. Ids are unique,
    /// so only a component compared with itself gives 0, which the binary search relies on.
    /// </summary>
    public static int Compare(Component a, Component b)
    {
        int byOrder = a.Kind.Order.CompareTo(b.Kind.Order);
        if (byOrder != 0) return byOrder;
        int byPlace = SceneObject.Compare(a.Object, b.Object);
        return byPlace != 0 ? byPlace : a.InstanceId.CompareTo(b.InstanceId);
    }

    public static void Join(Component component)
    {
        if (!component.HasStarted) NotStarted.Add(component);
        if (component.Kind.RunsPhysicsSteps) PhysicsSteps.Add(component);
        if (component.Kind.RunsFrames) Frames.Add(component);
        if (component.Kind.RunsLateFrames) LateFrames.Add(component);
    }

    /// <summary>
    /// Leaves NotStarted alone: RunStarts passes over a component that is off, and one that joined
    /// twice starts only once, as HasStarted is set by then.
    /// </summary>
    public static void Leave(Component component)
    {
        if (component.Kind.RunsPhysicsSteps) PhysicsSteps.Remove(component);
        if (component.Kind.RunsFrames) Frames.Remove(component);
        if (component.Kind.RunsLateFrames) LateFrames.Remove(component);
    }

    /// <summary>
    /// Takes a subtree out of the lists before it changes its place in the hierarchy, which is what they are sorted by.
    /// An object that is being switched off still has components that are on.
    /// </summary>
    public static void LeaveAll(SceneObject sceneObject)
    {
        foreach (var component in sceneObject.Components)
            if (component.IsActiveAndEnabled) Leave(component);
        for (int i = 0; i < sceneObject.ChildCount; i++) LeaveAll(sceneObject.Child(i));
    }

    /// <summary>
    /// The counterpart of LeaveAll, for when the subtree has its new place, so that the search
    /// sorts by that.
    /// </summary>
    public static void JoinAll(SceneObject sceneObject)
    {
        foreach (var component in sceneObject.Components)
            if (component.IsActiveAndEnabled) Join(component);
        for (int i = 0; i < sceneObject.ChildCount; i++) JoinAll(sceneObject.Child(i));
    }

    /// <summary>Runs the first-frame hooks of all components that wait for them, until none does.</summary>
    public static void RunStarts()
    {
        // A start hook may switch on more components, which land in NotStarted while NowStarting
        // is being walked. The next round takes them, sorted among themselves.
        while (NotStarted.Count > 0)
        {
            NowStarting.AddRange(NotStarted);
            NotStarted.Clear();
            NowStarting.Sort(Compare);
            foreach (var component in NowStarting)
                if (component is { IsActiveAndEnabled: true, HasStarted: false }) component.CallStart();
            NowStarting.Clear();
        }
    }

    public static void RunPhysicsSteps()
    {
        using var now = PhysicsSteps.TakeSnapshot();
        // An earlier hook in this walk may have switched a member off, so each is checked again
        // just before its call. One that still waits for OnStart is passed over until RunStarts
        // has run.
        foreach (var component in now.Span)
            if (component is { IsActiveAndEnabled: true, HasStarted: true }) component.CallPhysicsStep();
    }

    public static void RunFrames()
    {
        using var now = Frames.TakeSnapshot();
        foreach (var component in now.Span)
            if (component is { IsActiveAndEnabled: true, HasStarted: true }) component.CallFrame();
    }

    public static void RunLateFrames()
    {
        using var now = LateFrames.TakeSnapshot();
        foreach (var component in now.Span)
            if (component is { IsActiveAndEnabled: true, HasStarted: true }) component.CallLateFrame();
    }

    sealed class HookList
    {
        Component[] _members = [];
        int _count;

        public void Add(Component component)
        {
            int index = IndexFor(component);
            if (_count == _members.Length) Array.Resize(ref _members, Math.Max(16, _count * 2));
            // Moves the tail up by one and counts the new member. With 5 members and index 2, the
            // 3 at 2 to 4 go to 3 to 5.
            Array.Copy(_members, index, _members, index + 1, _count++ - index);
            _members[index] = component;
        }

        public void Remove(Component component)
        {
            int index = IndexFor(component);
            // The search gives a position even for a component that isn't listed, so identity
            // decides whether there is anything to remove.
            if (index == _count || !ReferenceEquals(_members[index], component)) return;
            // The count drops first: with 5 members and index 2 it becomes 4, and the 2 at 3 and 4
            // move down. Slot 4 is then cleared so that it doesn't keep a component alive.
            Array.Copy(_members, index + 1, _members, index, --_count - index);
            _members[_count] = null!;
        }

        /// <summary>A copy of the list to walk over, as hooks add and remove members.</summary>
        public Snapshot TakeSnapshot() => new(_members, _count);

        int IndexFor(Component component)
        {
            // Ends at the first member that doesn't sort before the component, or at _count if all
            // do.
            int low = 0, high = _count;
            while (low < high)
            {
                int middle = (low + high) / 2;
                if (Compare(_members[middle], component) < 0) low = middle + 1;
                else high = middle;
            }
            return low;
        }
    }

    readonly struct Snapshot : IDisposable
    {
        readonly Component[] _copy;
        readonly int _count;

        public Snapshot(Component[] members, int count)
        {
            // A rented array may be longer than asked for, so Span cuts it to _count.
            _copy = ArrayPool<Component>.Shared.Rent(count);
            _count = count;
            Array.Copy(members, _copy, count);
        }

        public ReadOnlySpan<Component> Span => _copy.AsSpan(0, _count);

        /// <summary>
        /// Cleared so that the shared pool holds no components. The span must not be used after
        /// this, as the array may be rented again.
        /// </summary>
        public void Dispose() => ArrayPool<Component>.Shared.Return(_copy, clearArray: true);
    }
}
