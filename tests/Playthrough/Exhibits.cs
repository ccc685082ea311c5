using Quenvar.Engine;
using Quenvar.Gallery;
using Quenvar.Game;

namespace Quenvar.Playthrough;

/// <summary>Something that can be opened alone: how it starts, and who plays it.</summary>
sealed record Exhibit(string Name, string Shows, Action Start, Func<Bot> MakeBot);

/// <summary>All that can be opened by name.</summary>
static class Exhibits
{
    static readonly Exhibit[] All =
    [
        new("start", "the game from its first picture on, then to and fro between its scenes", GameProgram.Start, () => new StartBot()),
        new("gallery", "one of everything the engine does, in a small room", () => Scenes.LoadInstead("gallery", GalleryRoom.Build), () => new GalleryBot()),
        new("laundry", "the laundry, played by somebody who buys the cheapest thing on offer", GameProgram.Start, () => new LaundryBot()),
        new("laundry_free", "the same by somebody who also takes every free worker", GameProgram.Start, () => new LaundryBot(takesFreeHires: true)),
        new("laundry_full", "the laundry with all that can be bought at work", GameProgram.Start, () => new FullLaundry()),
        new("laundry_plan", "the same, seen from above", GameProgram.Start, () => new FullLaundry(isSeenWhole: true)),
        new("storages", "items that go round between storages, a pile of money and something to buy", () => Scenes.LoadInstead("storages", StorageRoom.Build), () => new StorageBot()),
        new("storage_crowd", "two thousand items in forty storages with sixty carriers", () => Scenes.LoadInstead("storage_crowd", StorageCrowd.Build), () => new IdleBot()),
        new("popup", "a popup that is closed and opened again", InterfaceRoom.OpenPopup, () => new PopupBot()),
        new("panel", "a screen that fades in", InterfaceRoom.OpenPanel, () => new Onlooker()),
        new("hud", "counters, flying money and the stick", InterfaceRoom.OpenHud, () => new HudBot()),
        new("loading", "the picture of start-up", InterfaceRoom.OpenLoading, () => new Onlooker()),
        new("doors", "the doors between two scenes", InterfaceRoom.OpenDoors, () => new DoorsBot()),
        new("garage", "the door before the car wash", InterfaceRoom.OpenGarage, () => new DoorsBot()),
        new("machines", "clothes that are washed, ironed and carried round, and a machine for sale", () => Scenes.LoadInstead("machines", MachineRoom.Build), () => new MachineBot()),
        new("carrying", "the player carries clothes from one table to another", CarryingRoom.Open, () => new CarryingBot()),
        new("street", "customers on their road and in the queue, workers and the player among them", StreetRoom.Open, () => new CarryingBot()),
        new("staff", "hiring and training workers", () => Scenes.LoadInstead("staff", scene => MachineRoom.BuildWithWindow(scene, MachineRoom.AddStaff)), () => new Onlooker()),
        new("lockers", "training the player", () => Scenes.LoadInstead("lockers", scene => MachineRoom.BuildWithWindow(scene, MachineRoom.AddLockers)), () => new Onlooker()),
        new("street_rush", "the street with sixty customers and twenty workers", StreetRoom.OpenRush, () => new StreetBot()),
    ];

    public static Exhibit? Find(string name) => Array.Find(All, exhibit => exhibit.Name == name);

    public static void Print(TextWriter writer)
    {
        foreach (var exhibit in All) writer.WriteLine($"{exhibit.Name,-20}{exhibit.Shows}");
    }
}
