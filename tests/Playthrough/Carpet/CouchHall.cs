/*
 * Opens a carpet shop scene in which the couch room stands on a plain floor. Build puts the couch
 * line in before the managers, because CarpetManager looks for the couch room's building among
 * what the shop already holds. The scene controller comes last, with its scene type, currency and
 * music set by hand.
 */
using _Game.Scripts;
using PlovikStudio.ArcadeIdleSystem.Buildings;
using PlovikStudio.Managers.Scene;
using Quenvar.Content;
using Quenvar.Engine;
using Quenvar.Places;

namespace Quenvar.Playthrough;

/// <summary>The couch room behind an empty hall.</summary>
static class CouchHall
{
    public static void Open() => StandIn.Open("Couch hall", Build, SceneType.Carpet);

    static IEnumerable<float> Build(SceneRoot scene)
    {
        var shop = Premises.Create(Businesses.Carpet);
        Shell.Floor(shop, CarpetPlan.Front, 26, static _ => 0xE2DCF5);
        var rooms = Scenes.Create("Rooms", shop, made => made.Add<EnvironmentExtendHandler>());
        Scenes.Create("Room", rooms.Object, made => made.Add<CouchCleaningExtender>(room =>
        {
            room.building = CouchLine.Add(shop, CouchRoom.Build(room));
        }));
        yield return 0.5f;
        Scenes.Create("Upgrades", shop, made => made.Add<CarpetUpgradeController>());
        // The couch room serves as the upgrade room here, and Find must come after CouchLine.Add.
        Scenes.Create("CarpetManager", shop, made => made.Add<CarpetManager>(it => it.upgradeRoom = shop.Find<Building>(Buildings.CouchRoom)));
        Scenes.Create("SceneController", shop, made => made.Add<CarpetSceneController>(controller =>
        {
            controller.sceneType = SceneType.Carpet;
            controller.mapCurrency = Currencies.CarpetMoney;
            controller.ambientMusicHandler = new CarpetMusicHandler(SoundSetup.AddMusic(made));
        }));
        yield return 1;
    }
}
