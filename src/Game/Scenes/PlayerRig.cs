using _Game.Scripts;
using PlovikStudio.Managers.Scene;
using Quenvar.Engine;

namespace Quenvar.Places;

/// <summary>Builds the player: one body, and a holder with a brain for each scene that can be entered.</summary>
static class PlayerRig
{
    public static PlayerHandler Create()
    {
        PlayerHandler? handler = null;
        Scenes.Create("Player", build: root => handler = root.Add<PlayerHandler>(made => made.players =
        [
            Holder<LaundryPlayerBrain>(root, SceneType.Laundry),
            Holder<CarpetPlayerBrain>(root, SceneType.Carpet),
            Holder<CarwashPlayerBrain>(root, SceneType.Carwash),
            Holder<MapPlayerBrain>(root, SceneType.SceneSelection),
        ]));
        Scenes.Create("Body", handler!.Object, made =>
        {
            made.Add<PlayerCharacter>();
            var agent = made.Add<NavAgent>(it => it.Enabled = false);
            made.Add<PlayerMovement>(it => (it.agent, it.Enabled) = (agent, false));
        });
        return handler;
    }

    static PlayerContainer Holder<T>(SceneObject root, SceneType sceneType) where T : PlayerBrain, new()
    {
        DummyPlayer? player = null;
        Scenes.Create(typeof(T).Name, root, made =>
        {
            made.Add<T>();
            player = made.Add<DummyPlayer>();
        });
        return new(player!, sceneType);
    }
}
