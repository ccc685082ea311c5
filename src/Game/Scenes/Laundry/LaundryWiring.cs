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
    /// <summary>Needs all buildings and storages below the laundry's root.</summary>
    public static void Connect(SceneObject laundry, TimerUI timer)
    {
        var events = IdleInventory.Instance.events;
        var room = AddRoom(laundry, RoomType.Laundry, AIBrainType.Worker);
        var workers = Scenes.Create("Workers", laundry, made => made.Add<WorkerManager>(it =>
            it.laundrySpawnPoints = [.. LaundryPlan.WorkerStarts.Select(at => made.Marker("Start", at))]));
        Scenes.Create("LaundryManager", laundry, made =>
        {
            var rooms = made.Add<RoomController>(it => it.rooms = [room]);
            made.Add<LaundryManager>(it =>
            {
                it.roomController = rooms;
                it.workerManager = workers;
                it.timerUI = timer;
            });
            Listen(made, events.onBuildingUnlock, room.OnBuildingUnlock);
            Listen(made, events.onCharacterBuy, workers.OnCharacterBuy);
            foreach (var producer in room.buildings.OfType<Producer>()) Listen(made, events.onBuildingLevelUpgrade, producer.OnBuildingLevelUpgrade);
        });
        var expansion = laundry.Find<Building>(Buildings.LaundryExpansion);
        expansion.onUnlocked.Add(HireMore);
        Later.Game(0, () =>
        {
            if (expansion && expansion.IsUnlocked) HireMore();
        });
    }

    /// <summary>A room owns what stands below it, unless a room within it does.</summary>
    /// <param name="place">On which the room sits.</param>
    /// <param name="type">Which room it is.</param>
    /// <param name="staff">Who works there: storages that refuse them are left out.</param>
    static _Game.Scripts.Room AddRoom(SceneObject place, RoomType type, AIBrainType staff) => place.Add<_Game.Scripts.Room>(room =>
    {
        room.roomType = type;
        room.buildings = place.FindAllInChildren<Building>(inactive: true).FindAll(building => IsIn(room, building));
        room.storages = place.FindAllInChildren<Storage>(inactive: true).FindAll(storage =>
            IsIn(room, storage) && storage is not CurrencyStorage && !storage.unAcceptableAIBrainTypesTypes.Contains(staff));
    });

    static bool IsIn(_Game.Scripts.Room room, Component part) => part.Object.FindInParents<_Game.Scripts.Room>() == room;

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
