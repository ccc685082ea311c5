using System.Numerics;
using _Game.Scripts;
using PlovikStudio.Managers.Scene;
using Quenvar.Engine;

namespace Quenvar.Places;

/// <summary>Builds the camera and one view of the player for each scene.</summary>
static class CameraSetup
{
    const float Lens = 32, Pitch = 45;

    static readonly Vector3 Offset = new(0, 20, -20), Near = new(0, 13, -13);

    public static CameraHandler Build(SceneObject player)
    {
        CameraHandler? handler = null;
        Scenes.Create("CameraHandler", build: parent => handler = parent.Add<CameraHandler>(made =>
        {
            made.mainCamera = Scenes.Create("MainCamera", parent).Add<CameraRig>();
            made.sceneCameras =
            [
                Follow<LaundryCameraZoomer>(parent, player, SceneType.Laundry),
                Follow<CarpetCameraZoomer>(parent, player, SceneType.Carpet, zoomer =>
                {
                    zoomer.carpetRotate = Offset;
                    zoomer.nonZoomedVec = Offset;
                    zoomer.zoomedVec = Near;
                    zoomer.zoomDuration = 0.5f;
                }),
                Follow<CarwashCameraZoomer>(parent, player, SceneType.Carwash, zoomer =>
                {
                    zoomer.minX = -20;
                    zoomer.maxX = 20;
                    zoomer.minEuler = -8;
                    zoomer.maxEuler = 8;
                    zoomer.dutchPower = 15;
                    zoomer.targetTransform = player;
                }),
                Follow<SceneChangeCameraZoomer>(parent, player, SceneType.SceneSelection),
            ];
            // This one turns and is copied for all kinds of things, so it keeps its distance instead of its side.
            var turning = made.sceneCameras.Find(camera => camera.sceneType == SceneType.Carwash)!.virtualCamera;
            turning.FollowOffset = null;
            turning.Distance = Offset.Length();
            var overTown = made.sceneCameras.Find(camera => camera.sceneType == SceneType.SceneSelection)!.virtualCamera;
            overTown.FollowOffset = MapView.Offset;
            overTown.Correct = camera => MapView.Keep(camera, Lens);
        }));
        return handler!;
    }

    static CameraHandler.SceneCamera Follow<T>(SceneObject parent, SceneObject player, SceneType sceneType, Action<T>? setFields = null)
        where T : CameraZoomer, new()
    {
        CameraHandler.SceneCamera? camera = null;
        Scenes.Create($"{sceneType}Camera", parent, made =>
        {
            made.LocalEulerAngles = new(Pitch, 0, 0);
            var shot = made.Add<CameraShot>(it =>
            {
                it.Follow = player;
                it.FollowOffset = Offset;
                it.FieldOfView = Lens;
            });
            camera = new(sceneType, shot, made.Add(setFields));
        });
        return camera!;
    }
}
