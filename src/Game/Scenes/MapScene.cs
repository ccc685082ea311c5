using _Game.Scripts;
using PlovikStudio.Managers.Scene;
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
            (controller.sceneType, controller.ambientMusicHandler) = (SceneType.SceneSelection, new MapSelectionMusicHandler(SoundSetup.AddMusic(made)))));
        yield return 1;
    }
}
