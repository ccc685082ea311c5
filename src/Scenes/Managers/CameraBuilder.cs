namespace Quenvar.SceneBuilders;

/// <summary>Builds the camera and one view of the player for each business.</summary>
static class CameraBuilder
{
    public const float FieldOfViewDegrees = 32, PitchDegrees = 45;

    /// <summary>Place of the camera, seen from the player, where nothing else is said.</summary>
    public static readonly Vector3 Offset = new(0, 20, -20);

    /// <summary>Place of a camera that shows something, seen from that: a little nearer than the one that follows the player.</summary>
    static readonly Vector3 ViewOffset = new(0, 17, -17);

    public static CameraHandler Create(SceneObject player) => Scenes.Create("CameraHandler", parent: null, parent => parent.Add<CameraHandler>(made =>
    {
        AddSightMark(parent, player);
        made.mainCamera = Scenes.Create("MainCamera", parent).Add<CameraRig>();
        var rooms = new RoomFraming();
        made.sceneCameras = [.. Businesses.All.Select(business => AddPlayerCamera(parent, player, business, rooms))];
    }));

    /// <summary>Marks what the camera looks at, for scenery that would hide it.</summary>
    static void AddSightMark(SceneObject parent, SceneObject player) => Scenes.Create("In sight", parent, made =>
    {
        made.Tag = Fader.CameraTag;
        made.Add<PlayerFollower>(follower => follower.player = player);
        made.Add<PhysicsBody>();
        made.Add<SphereCollider>(it => it.Radius = 0.2f);
    });

    /// <summary>Adds a camera that can be sent to whatever is to be shown, and stands before it then.</summary>
    public static CameraShot AddCamera(SceneObject parent) => Scenes.Create("View", parent, made =>
    {
        made.Rotation = Angles.ToQuaternion(new(PitchDegrees, 0, 0));
        return made.Add<CameraShot>(shot =>
        {
            shot.FollowOffset = ViewOffset;
            shot.FieldOfViewDegrees = FieldOfViewDegrees;
        });
    });

    /// <summary>Adds a camera for one sight, with a place of its own. Looks down like all others.</summary>
    /// <param name="fromTarget">Where the camera stands, seen from what it is to follow; without that it stands where it is put.</param>
    public static CameraShot AddPlacedCamera(SceneObject parent, Vector3? fromTarget = null) => Scenes.Create("View", parent, made =>
    {
        made.LocalEulerAngles = new(PitchDegrees, 0, 0);
        return made.Add<CameraShot>(shot =>
        {
            shot.FieldOfViewDegrees = FieldOfViewDegrees;
            if (fromTarget is { } offset) shot.FollowOffset = offset;
        });
    });

    static CameraHandler.SceneCamera AddPlayerCamera(SceneObject parent, SceneObject player, Business business, RoomFraming rooms)
    {
        var shot = Scenes.Create($"{business.Type}Camera", parent, made =>
        {
            made.LocalEulerAngles = new(PitchDegrees, 0, 0);
            return made.Add<CameraShot>(it =>
            {
                it.Follow = player;
                it.FollowOffset = Offset;
                it.FieldOfViewDegrees = FieldOfViewDegrees;
            });
        });
        shot.CorrectPosition = camera => rooms.KeepOverRooms(shot, camera);
        var zoomer = business.SetUpCamera is { } setUp ? setUp(shot, player) : shot.Object.Add<LaundryCameraZoomer>();
        return new(business.Type, shot, zoomer);
    }
}
