/*
 * Builds the CameraHandler with its main camera and, for each entry of Businesses.All, a shot that
 * follows the player. Follow gives the shot the shared defaults first, then hands it to the
 * business's own Camera function, whose result is kept beside it.
 */
using System.Numerics;
using _Game.Scripts;
using Quenvar.Content;
using Quenvar.Engine;

namespace Quenvar.Places;

/// <summary>Builds the camera and one view of the player for each business.</summary>
static class CameraSetup
{
    /// <summary>
    /// Pitch fits Offset: 20 up and 20 back make a slope of 45 degrees, which points the view at
    /// the player.
    /// </summary>
    public const float Lens = 32, Pitch = 45;

    /// <summary>From the player to the camera, where nothing else is said.</summary>
    public static readonly Vector3 Offset = new(0, 20, -20);

    public static CameraHandler Build(SceneObject player) => Scenes.Create("CameraHandler", null, parent => parent.Add<CameraHandler>(made =>
    {
        made.mainCamera = Scenes.Create("MainCamera", parent).Add<CameraRig>();
        made.sceneCameras = [.. Businesses.All.Select(business => Follow(parent, player, business))];
    }));

    static CameraHandler.SceneCamera Follow(SceneObject parent, SceneObject player, Business business)
    {
        var shot = Scenes.Create($"{business.Type}Camera", parent, made =>
        {
            made.LocalEulerAngles = new(Pitch, 0, 0);
            return made.Add<CameraShot>(it =>
            {
                it.Follow = player;
                it.FollowOffset = Offset;
                it.FieldOfView = Lens;
            });
        });
        // Set only now because the callback uses shot, which is unassigned until Create returns.
        shot.Correct = camera => RoomGround.Keep(shot, camera);
        return new(business.Type, shot, business.Camera(shot, player));
    }
}
