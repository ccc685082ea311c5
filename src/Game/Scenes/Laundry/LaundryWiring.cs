using _Game.Scripts;
using PlovikStudio.ArcadeIdleSystem.Buildings;
using PlovikStudio.ArcadeIdleSystem.Configs;
using PlovikStudio.ArcadeIdleSystem.Storages;
using PlovikStudio.EventBroadcastSystem;
using Quenvar.Art;
using Quenvar.Content;
using Quenvar.Engine;

namespace Quenvar.Places;

/// <summary>Connects the parts of the laundry with the economy: who hears of purchases, levels and hires.</summary>
static class LaundryWiring
{
    public static void Connect(List<Storage> storages, List<Building> buildings, TimerUI timer)
    {
        var events = IdleInventory.Instance.events;
        Scenes.Create("LaundryManager", build: made =>
        {
            var room = made.Add<_Game.Scripts.Room>(it =>
            {
                it.roomType = RoomType.Laundry;
                it.storages = storages;
                it.buildings = buildings;
            });
            var rooms = made.Add<RoomController>(it => it.rooms = [room]);
            made.Add<LaundryManager>(it =>
            {
                it.roomController = rooms;
                it.timerUI = timer;
            });
            Listen(made, events.onBuildingUnlock, room.OnBuildingUnlock);
            foreach (var producer in buildings.OfType<Producer>()) Listen(made, events.onBuildingLevelUpgrade, producer.OnBuildingLevelUpgrade);
        });
        Scenes.Create("Workers", build: made =>
        {
            var workers = made.Add<WorkerManager>(it => it.laundrySpawnPoints = [.. LaundryPlan.WorkerStarts.Select(at => made.Marker("Start", at))]);
            Listen(made, events.onCharacterBuy, workers.OnCharacterBuy);
        });
        var expansion = buildings.Find(building => building.buildingItem == Buildings.LaundryExpansion)!;
        expansion.onUnlocked.Add(HireMore);
        Later.Game(0, () =>
        {
            if (expansion && expansion.IsUnlocked) HireMore();
        });
    }

    /// <summary>More room is room for more workers.</summary>
    static void HireMore()
    {
        foreach (var kind in IdleInventory.Instance.idleReferences.workerShopItems.Take(2)) kind.isConditionProvided = true;
    }

    static void Listen(SceneObject place, ObjectEvent channel, Action<object?> response) => place.Add<ObjectEventListener>(listener =>
    {
        listener.gameEvent = channel;
        listener.eventResponse.Add(response);
    });
}
