using System.Numerics;
using PlovikStudio.ArcadeIdleSystem.Items;
using PlovikStudio.ArcadeIdleSystem.Utils;
using Quenvar.Engine;

namespace PlovikStudio.ArcadeIdleSystem.Storages;

/// <summary>An item on its way into a storage, which owns it. Used again and again, so that steady play allocates nothing.</summary>
sealed class Arrival
{
    static readonly Stack<Arrival> Unused = new();

    readonly Action _end;
    Storage _storage = null!;

    Arrival() => _end = End;

    public ResourceItem Item { get; private set; } = null!;

    /// <summary>Where it belongs in its column.</summary>
    public Vector3 Goal { get; private set; }

    public bool HasEnded { get; private set; }

    public static Arrival Start(Storage storage, ResourceItem item, Vector3 goal, float duration, ProduceMethod method)
    {
        var arrival = Unused.Count > 0 ? Unused.Pop() : new();
        arrival._storage = storage;
        arrival.Item = item;
        arrival.Goal = goal;
        arrival.HasEnded = false;
        ItemAnimation.ApplyProduceMethod(item, goal, duration, method, autoRotate: true, storage.jumpPower).OnKill(arrival._end);
        return arrival;
    }

    public void Release()
    {
        _storage = null!;
        Item = null!;
        Unused.Push(this);
    }

    void End()
    {
        HasEnded = true;
        _storage.OnArrivalEnded(this);
    }
}
