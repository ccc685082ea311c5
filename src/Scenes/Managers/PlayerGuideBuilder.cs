using PlovikStudio.ArcadeIdleSystem.Tutorial;

namespace Quenvar.SceneBuilders;

/// <summary>Builds what shows a new player the way wherever he is: an arrow on the floor, one on the screen, and a ring round his feet.</summary>
static class PlayerGuideBuilder
{
    public const float RingSize = 1.7f;

    const float MarkerSize = 120, ArrowSize = 150;

    /// <summary>Distance from the player to the arrow on the floor: far enough for his body not to hide it.</summary>
    const float ArrowDistance = 1.8f;

    /// <summary>Adds the guide to the managers scene, once the player is there.</summary>
    public static void Add(GameManager manager)
    {
        manager.worldToCanvasTutorialArrow = AddScreenArrow(manager.playerMovement.Object);
        Scenes.Create("Guide", build: made =>
        {
            made.Add<PlayerFollower>(follower => follower.player = manager.playerMovement.Object);
            manager.arrowLooker = AddFloorArrow(made);
            var ring = GuideProps.AddRing(made, RingSize);
            ring.Active = false;
            Scenes.Create("Tutorial", made, it =>
            {
                it.Add<PhysicsBody>();
                it.Add<SphereCollider>(reach =>
                {
                    reach.Centre = Vector3.UnitY;
                    reach.IsTrigger = true;
                });
                it.Add<Tutorial>(tutorial =>
                {
                    tutorial.stacker = manager.playerRootTransform.FindInChildren<LaundryIdleStack>(includesInactive: true)!;
                    tutorial.dirtyItem = Currencies.DirtyCloth;
                    tutorial.cleanItem = Currencies.CleanCloth;
                    tutorial.playerArrow = ring;
                    tutorial.arrowLooker = manager.arrowLooker;
                    tutorial.screenArrow = manager.worldToCanvasTutorialArrow;
                    tutorial.onOnboardingDone = manager.onOnboardingDone;
                });
            });
        });
    }

    /// <summary>Adds the arrow that goes round the player's feet, or over his head where the floor can't be seen.</summary>
    static ArrowLooker AddFloorArrow(SceneObject parent) => Scenes.CreateInactive("Arrow", parent, made =>
    {
        var model = made.Put(ArrowModels.Lying.Value, scale: 0.6f);
        return made.Add<ArrowLooker>(it =>
        {
            it.arrowModel = model;
            it.closingDistance = ArrowDistance + 1;
            it.arrowPositionAdjuster = made.Add<ArrowPositionAdjusterByCamera>(adjuster =>
            {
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
        var (onPlayer, onTarget, arrow) =
            (Elements.AddHolder(layer.Object, "On player"), Elements.AddHolder(layer.Object, "On target"), Elements.AddHolder(layer.Object, "Arrow"));
        onPlayer.Size = new(MarkerSize);
        var pointer = Elements.AddHolder(arrow.Object, "Pointer");
        Elements.AddIcon(pointer.Object, Icons.Arrow, ArrowSize);
        return Scenes.Create("Guide arrow follower", null, made => made.Add<WorldToCanvasTutorialArrow>(it =>
        {
            it.player = player;
            it.canvasRect = layer;
            it.playerFollower = onPlayer;
            it.targetFollower = onTarget;
            it.mainFollower = arrow;
        }));
    }
}
