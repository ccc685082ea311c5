using PlovikStudio.ArcadeIdleSystem.Items;
using PlovikStudio.ArcadeIdleSystem.Storages;
using Quenvar.Engine;

namespace Quenvar.Gallery;

/// <summary>An invisible hand that fills the first of several storages and then moves all items on to the next, round and round. Works every frame.</summary>
public sealed class GalleryPorter : Component
{
    const float Pause = 0.12f, Flight = 0.35f;

    public List<Storage> Stations = [];

    int _from = -1;
    float _wait;

    protected override void OnFrame()
    {
        _wait -= Clock.Delta;
        if (_wait > 0) return;
        _wait = Pause;
        var goal = Stations[(_from + 1) % Stations.Count];
        if (_from < 0)
        {
            if (goal.isFullPotentially) (_from, _wait) = (0, 2);
            else Give(goal, Pool.Take(goal.currencies[0].template!, Object));
            return;
        }
        var next = Stations[_from].LastItem;
        if (next && goal.CanAccept(next)) Give(goal, Stations[_from].TakeLastItem()!);
        else if (Stations[_from].items.Count + Stations[_from].ArrivingCount == 0 && goal.ArrivingCount == 0) (_from, _wait) = ((_from + 1) % Stations.Count, 2);
    }

    static void Give(Storage goal, ResourceItem item) => goal.TryAdd(item, Flight, goal.produceMethod);
}
