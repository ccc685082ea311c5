/*
 * Sets up the laundry in two steps, a bare floor and then one object with the scene controller,
 * its scene type and its music handler, and yields 0.5 and 1 after them.
 */
using _Game.Scripts;
using PlovikStudio.Managers.Scene;
using Quenvar.Engine;

namespace Quenvar.Places;

/// <summary>The laundry, where the game begins.</summary>
public static class LaundryScene
{
    public static IEnumerable<float> Build(SceneRoot scene)
    {
        BareFloor.Create(0xE9D5C2, 24, 24);
        yield return 0.5f;
        Scenes.Create("SceneController", build: made => made.Add<LaundrySceneController>(controller =>
            (controller.sceneType, controller.ambientMusicHandler) = (SceneType.Laundry, new LaundryMusicHandler(SoundSetup.AddMusic(made)))));
        yield return 1;
    }
}
