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
        var helpers = WorkerButtons.Create(
            Looks.Layer("Free workers", Windows.HudOrder, laundry).Object, laundry.Find<Building>(Buildings.LaundryExpansion));
        Listen(helpers.Object, events.onBuildingUnlock, helpers.OnBuildingUnlocked);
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

    static void Listen(SceneObject place, ObjectEvent channel, Action<object?> response) => place.Add<ObjectEventListener>(listener =>
    {
        listener.gameEvent = channel;
        listener.eventResponse.Add(response);
    });
}
