/*
 * Opens the carpet shop with the hall, all rooms and the couch line. Build shows every room as
 * open before the line is added to them, and then adds the managers, leaving the scene controller
 * to Premises.Open, which gets only the music from here.
 */
using _Game.Scripts;
using PlovikStudio.Managers.Scene;
using Quenvar.Content;
using Quenvar.Engine;
using Quenvar.Places;

namespace Quenvar.Playthrough;

/// <summary>The carpet shop with all its rooms open, in which only couches are cleaned.</summary>
static class CouchRoom
{
    public static void Open() => StandIn.Open("Couch room", Build, SceneType.Carpet);

    static IEnumerable<float> Build(SceneRoot scene)
    {
        var shop = Premises.Create(Businesses.Carpet);
        var hall = CarpetHall.Build(shop);
        hall.Garden.LocalPosition = new(0, 0, CarpetPlan.CouchesBack);
        hall.Promise.Active = false;
        var rooms = CarpetRooms.Build(shop);
        // Show alone opens the rooms; none of them is bought.
        foreach (var room in rooms.All) room.Show(isOpen: true);
        yield return 0.5f;
        CouchLine.Add(shop, rooms);
        Scenes.Create("Upgrades", shop, made => made.Add<CarpetUpgradeController>());
        Scenes.Create("CarpetManager", shop, made => made.Add<CarpetManager>());
        Premises.Open<CarpetSceneController>(shop, Businesses.Carpet, controller =>
            controller.ambientMusicHandler = new CarpetMusicHandler(SoundSetup.AddMusic(controller.Object)));
        yield return 1;
    }
}
