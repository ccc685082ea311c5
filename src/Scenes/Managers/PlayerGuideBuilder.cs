using PlovikStudio.ArcadeIdleSystem.Tutorial;

namespace Quenvar.SceneBuilders;

/// <summary>Builds what shows a new player the way wherever he is: an arrow on the floor, one on the screen, and a ring round his feet.</summary>
static class PlayerGuideBuilder
{
    public const float RingSize = 1.7f;

    const float MarkerSize = 120, ArrowSize = 150;

    /// <summary>Distance from the player to the arrow on the floor: far enough for his body not to hide it.</summary>
    const float ArrowDistance = 2.5f;

    /// <summary>Adds the guide, which goes about with the player, and returns its arrows.</summary>
    /// <param name="player">The player, with his hands for the laundry.</param>
    /// <param name="body">What of the player walks about.</param>
    /// <param name="cameras">Show him places.</param>
    /// <param name="onOnboardingDone">Raised when he has learnt the laundry.</param>
    public static (ArrowLooker OnFloor, WorldToCanvasTutorialArrow OnScreen) Create(
        PlayerHandler player, SceneObject body, CameraHandler cameras, VoidEvent onOnboardingDone)
    {
        var arrowOnScreen = AddScreenArrow(body);
        var arrowOnFloor = Scenes.Create("Guide", parent: null, made =>
        {
            made.Add<PlayerFollower>(follower => follower.player = body);
            var arrow = AddFloorArrow(made, cameras);
            var ring = GuideProps.AddRing(made, RingSize);
            ring.Active = false;
            var tutorial = AddTutorial(made);
            tutorial.stacker = player.FindInChildren<LaundryIdleStack>(includesInactive: true)!;
            tutorial.playerArrow = ring;
            tutorial.cameras = cameras;
            tutorial.arrowLooker = arrow;
            tutorial.screenArrow = arrowOnScreen;
            tutorial.onOnboardingDone = onOnboardingDone;
            return arrow;
        });
        return (arrowOnFloor, arrowOnScreen);
    }

    /// <summary>Adds the tutorial, which feels what the player comes near.</summary>
    static Tutorial AddTutorial(SceneObject guide) => Scenes.Create("Tutorial", guide, made =>
    {
        made.Add<PhysicsBody>();
        made.Add<SphereCollider>(reach =>
        {
            reach.Centre = Vector3.UnitY;
            reach.IsTrigger = true;
        });
        return made.Add<Tutorial>(tutorial =>
        {
            tutorial.dirtyItem = Currencies.DirtyCloth;
            tutorial.cleanItem = LaundryRules.PieceTakenHome;
        });
    });

    /// <summary>Adds the arrow that goes round the player's feet, or over his head where the floor can't be seen.</summary>
    static ArrowLooker AddFloorArrow(SceneObject parent, CameraHandler cameras) => Scenes.CreateInactive("Arrow", parent, made =>
    {
        var model = made.Put(ArrowModels.Lying.Value, scale: 0.6f);
        return made.Add<ArrowLooker>(it =>
        {
            it.arrowModel = model;
            it.closingDistance = ArrowDistance + 1;
            it.arrowPositionAdjuster = made.Add<ArrowPositionAdjusterByCamera>(adjuster =>
            {
                adjuster.cameras = cameras;
                adjuster.target = model;
                adjuster.obstructionMask = 1 << PhysicsLayers.GetOrAdd(GuideProps.ObstacleLayerName);
                adjuster.visibleVec = new(0, 0.06f, ArrowDistance);
                adjuster.inVisibleVec = new(0, 2.5f, ArrowDistance);
            });
        });
    });

    static WorldToCanvasTutorialArrow AddScreenArrow(SceneObject player)
    {
        var layer = Elements.AddLayer("Guide arrow", Windows.HudSortingOrder - 1);
        var onPlayer = Elements.AddHolder(layer.Object, "On player");
        var onTarget = Elements.AddHolder(layer.Object, "On target");
        var arrow = Elements.AddHolder(layer.Object, "Arrow");
        onPlayer.Size = new(MarkerSize);
        var pointer = Elements.AddHolder(arrow.Object, "Pointer");
        Elements.AddIcon(pointer.Object, Icons.Arrow, ArrowSize);
        return Scenes.Create("Guide arrow follower", parent: null, made => made.Add<WorldToCanvasTutorialArrow>(it =>
        {
            it.player = player;
            it.canvasRect = layer;
            it.playerFollower = onPlayer;
            it.targetFollower = onTarget;
            it.mainFollower = arrow;
        }));
    }
}
