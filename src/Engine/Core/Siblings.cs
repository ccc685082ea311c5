/*
 * Keeps the children of an object, or the roots of a scene, in an array that doubles when full.
 * Add hands out the ranks, IndexOf searches by them, and Remove and Move build on IndexOf, so
 * ranks must rise strictly along the array. Walk copies the members, so that a loop over them is
 * untouched by later changes.
 */
using System.Buffers;

namespace Quenvar.Engine;

/// <summary>An ordered family of objects. Each carries a rank that grows along the list, so a member is found without searching all.</summary>
sealed class Siblings
{
    SceneObject[] _members = [];

    public int Count { get; private set; }

    public SceneObject this[int index] => _members[index];

    public void Add(SceneObject member)
    {
        // Gaps do no harm, only the growth counts: when ranks 0, 1, 2 lose the 1, the next member
        // gets 3.
        member.Rank = Count == 0 ? 0 : _members[Count - 1].Rank + 1;
        if (Count == _members.Length) Array.Resize(ref _members, Math.Max(4, Count * 2));
        _members[Count++] = member;
    }

    public void Remove(SceneObject member)
    {
        int index = IndexOf(member);
        // Count drops before the length is worked out: taking index 1 out of 4 leaves 3 and shifts
        // 2 members down.
        Array.Copy(_members, index + 1, _members, index, --Count - index);
        _members[Count] = null!;
    }

    public void Clear()
    {
        _members = [];
        Count = 0;
    }

    /// <summary>
    /// Halves the range by rank and never compares the objects, so the member must belong to this
    /// family.
    /// </summary>
    public int IndexOf(SceneObject member)
    {
        int low = 0, high = Count - 1;
        while (low < high)
        {
            int middle = (low + high) / 2;
            if (_members[middle].Rank < member.Rank) low = middle + 1;
            else high = middle;
        }
        return low;
    }

    public void Move(SceneObject member, int index)
    {
        Remove(member);
        Add(member);
        index = Math.Clamp(index, 0, Count - 1);
        // With A B C D, moving A to 2 first gives B C D A; the shift makes it B C D D, and A then
        // takes index 2: B C A D.
        Array.Copy(_members, index, _members, index + 1, Count - 1 - index);
        _members[index] = member;
        for (int i = 0; i < Count; i++) _members[i].Rank = i;
    }

    public ChildWalk Walk() => new(_members, Count);
}

/// <summary>Walks over the children as they are now; the walk doesn't mind if they change meanwhile. Allocates nothing.</summary>
public struct ChildWalk : IDisposable
{
    /// <summary>
    /// Rented, so it may be longer than _count. Copies of the struct share it and Dispose gives it
    /// back, so a walk is good for one foreach.
    /// </summary>
    readonly SceneObject[] _copy;
    readonly int _count;
    int _next;

    internal ChildWalk(SceneObject[] members, int count)
    {
        _count = count;
        _copy = count == 0 ? [] : ArrayPool<SceneObject>.Shared.Rent(count);
        Array.Copy(members, _copy, count);
    }

    public readonly SceneObject Current => _copy[_next - 1];

    public readonly ChildWalk GetEnumerator() => this;

    public bool MoveNext() => _next++ < _count;

    public readonly void Dispose()
    {
        if (_count > 0) ArrayPool<SceneObject>.Shared.Return(_copy, clearArray: true);
    }
}
