/*
 * Sets up a bare map in two steps, floor and scene controller, yielding 0.5 and then 1; the
 * controller gets its currency, music, interstitial handler and the entries for the businesses.
 */
using _Game.Scripts;
using PlovikStudio.Ads.InterstitialSystem;
using PlovikStudio.Managers.Scene;
using Quenvar.Content;
using Quenvar.Engine;

namespace Quenvar.Places;

/// <summary>The map that leads from one business to the next.</summary>
public static class MapScene
{
    public static IEnumerable<float> Build(SceneRoot scene)
    {
        BareFloor.Create(0x9BD67C, 33, 25);
        yield return 0.5f;
        Scenes.Create("SceneController", build: made => made.Add<MapSelectionSceneController>(controller =>
        {
            (controller.sceneType, controller.mapCurrency) = (SceneType.SceneSelection, Currencies.Money);
            controller.ambientMusicHandler = new MapSelectionMusicHandler(SoundSetup.AddMusic(made));
            controller.interstitialHandler = new MapSceneInterstitialHandler();
            // One entry, for the laundry: its key, the scene it stands for and a bare object made
            // just for it.
            controller.mapBuildingKeys = [new("laundry", SceneType.Laundry, Scenes.Create("Laundry"))];
        }));
        yield return 1;
    }
}
