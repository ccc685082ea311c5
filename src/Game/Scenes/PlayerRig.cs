using System.Numerics;
using _Game.Scripts;
using PlovikStudio.Managers.Scene;
using Quenvar.Engine;

namespace Quenvar.Places;

/// <summary>Builds the player: one body, a holder with a brain for each scene that can be entered, and the camera that follows.</summary>
static class PlayerRig
{
    static readonly Vector3 CameraOffset = new(0, 20, -20);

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
        var body = Scenes.Create("Body", handler!.Object, made =>
        {
            made.Add<PlayerCharacter>();
            var agent = made.Add<NavAgent>(it => it.Enabled = false);
            made.Add<PlayerMovement>(it => (it.agent, it.Enabled) = (agent, false));
        });
        Scenes.Create("Camera", build: made => made.Add<CameraRig>());
        Scenes.Create("PlayerShot", build: made => made.Add<CameraShot>(shot =>
            (shot.Follow, shot.LookAt, shot.FollowOffset, shot.FieldOfView) = (body, body, CameraOffset, 32)));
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
