using _Game.Scripts.Scripts_Glimrod;
using PlovikStudio.ArcadeIdleSystem.Tutorial;
using PlovikStudio.ArcadeIdleSystem.Utils.AlternativeOnboarding;

namespace Quenvar.Places;

/// <summary>Builds what leads a new player: arrows around him and on the screen, and a line and arrows in the laundry.</summary>
static class GuideProps
{
    const float Lowered = -1.3f, RingSize = 1.7f, LineWidth = 0.42f, Lens = 32, Pitch = 45, Tilt = 20, MarkerSize = 120, ArrowSize = 150;

    /// <summary>Of arrows over the floor and over tables. Seen from above, a higher one would point at what lies behind.</summary>
    const float Hover = 1.8f, Bob = 0.4f;

    /// <summary>From the player to the arrow on the floor: far enough for his body not to hide it.</summary>
    const float Ahead = 1.8f;

    /// <summary>Models of furniture high enough to hide an arrow have a collider on this layer.</summary>
    const string Obstacle = "Obstacle";

    /// <summary>Where words lie that say what to do at a goal.</summary>
    static readonly Vector3 BeforeGoal = new(0, 0.03f, -0.55f), BeforePile = new(0, 0, -0.4f);

    static readonly Vector3 ViewOffset = new(0, 14, -14), NearView = new(0, 15, -15);

    /// <summary>For the managers scene, once the player is there.</summary>
    public static void AddPlayersGuide(GameManager manager)
    {
        manager.worldToCanvasTutorialArrow = AddScreenArrow(manager.playerMovement.Object);
        Scenes.Create("Guide", build: made =>
        {
            made.Add<PlayerFollower>(follower => follower.player = manager.playerMovement.Object);
            manager.arrowLooker = AddFloorArrow(made);
            var ring = AddRing(made, RingSize);
            ring.Active = false;
            Scenes.Create("Tutorial", made, it =>
            {
                it.Add<Body>();
                it.Add<SphereCollider>(reach =>
                {
                    reach.Center = Vector3.UnitY;
                    reach.IsTrigger = true;
                });
                it.Add<Tutorial>(tutorial =>
                {
                    tutorial.stacker = manager.playerRootTransform.FindInChildren<LaundryIdleStack>(inactive: true)!;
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

    /// <summary>Makes the laundry ready for its tutorial: the storages in the order in which clothes pass them, and the money at the desk.</summary>
    public static void AddLaundryGuide(SceneObject laundry, Storage basket, Storage machineInput, Storage machineOutput, Storage railEntry,
        CurrencyStorage earnings)
    {
        // Wider than the arms reach: whoever has taken the money has been there.
        var desk = AddCashierZone(earnings.Object, default, new(3, 2.6f));
        var wages = desk.Object.Marker("Wages", BeforePile);
        SceneObject[] targets = [Target(basket), Target(machineInput), Target(machineOutput), Target(railEntry), Target(desk.Object, desk.Object)];
        Scenes.Create("Guide", laundry, made => made.Add<LaundryTutorialManager>(guide =>
        {
            guide.targetList.AddRange(targets);
            foreach (var target in targets) guide.arrowList.Add(AddArrow(made, target.Position));
            guide.onBoardingDash = AddLine(made, targets[0]);
            AddCaptions(made,
            [
                (targets[0], "1. PICK UP", basket, false), (targets[1], "2. WASH", machineInput, true),
                (targets[2], "3. TAKE OUT", machineOutput, false), (targets[3], "4. HANG UP", railEntry, true),
                (wages, "5. GET PAID", earnings, false),
            ]);
            made.Add<PurchaseGuide>(it =>
            {
                it.earnings = earnings;
                it.arrow = AddArrow(made, default);
                it.line = guide.onBoardingDash;
                it.arrowLooker = Premises.Shared.arrowLooker;
                it.screenArrow = Premises.Shared.worldToCanvasTutorialArrow;
                it.ring = AddRing(made, RingSize);
                it.ring.Add<PlayerFollower>(follower => follower.player = PlayerMovement.Current.Object);
            });
        }));
    }

    /// <summary>
    /// Words on the floor before the places of the first lesson: all of them beside a line that leads from one to the next, and without it one after
    /// the other.
    /// </summary>
    static void AddCaptions(SceneObject guide, (SceneObject Goal, string Text, Storage Storage, bool IsBringing)[] captions)
    {
        var all = Scenes.CreateInactive("Captions", guide);
        foreach (var (goal, text, storage, _) in captions)
        {
            var handler = AddCaption(all, goal, text).Add<OnBoardCanvasHandler>(it => it.isFirst = goal == captions[0].Goal);
            // The last one is about money, which is taken when the rest is learnt.
            if (goal == captions[^1].Goal) storage.onTakeItem.Add(_ => handler.DestroyTarget());
            else handler.Object.Add<VoidEventListener>(it => it.gameEvent = Premises.Shared.onOnboardingDone)
                .eventResponse.Add(_ => handler.DestroyTarget());
        }
        Scenes.Create("Steps", guide, made => made.Add<OnBoardingControl>(control =>
        {
            control.openingObjectsAfterOnboarding = [all];
            foreach (var (goal, text, storage, isBringing) in captions)
            {
                var step = AddCaption(made, goal, text);
                step.Active = false;
                control.allOnboardings.Add(step.Add<AlternativeOnboarding>(it =>
                {
                    it.control = control;
                    it.storage = storage;
                    it.isBringing = isBringing;
                }));
            }
        }));
    }

    static SceneObject AddCaption(SceneObject parent, SceneObject goal, string text) => Scenes.Create("Caption", parent, made =>
    {
        made.Position = goal.Position + BeforeGoal;
        ZoneSign.Write(made, 2.6f, 0.6f, text, 36);
    });

    /// <summary>Lies round the player's feet where he could be taken for somebody else.</summary>
    public static SceneObject AddRing(SceneObject parent, float size) => Scenes.Create("Ring", parent, made => made.Add<FloorMark>(ring =>
    {
        ring.Size = new(size);
        ring.Corner = size / 2;
        ring.Dash = 0;
        ring.Line = size / 10;
        ring.Plate = ((Rgba)0xFFE05C).Fade(0.45f);
        ring.Frame = 0xFFC21F;
    })).Object;

    /// <summary>Where one stands at the cash desk.</summary>
    public static CashierZone AddCashierZone(SceneObject parent, Vector3 place, Vector2 size)
    {
        var zone = parent.Marker("Cashier zone", place);
        zone.Add<BoxCollider>(box =>
        {
            box.Center = Vector3.UnitY;
            box.Size = new(size.X, 2, size.Y);
            box.IsTrigger = true;
        });
        return zone.Add<CashierZone>();
    }

    static SceneObject Target(Storage storage) => Target(storage.Object, storage.trigger!.Object);

    /// <summary>With a view for the camera, which may come to show it.</summary>
    static SceneObject Target(SceneObject parent, SceneObject place) => Scenes.Create("Goal", parent, made =>
    {
        made.Position = place.Position with { Y = 0 };
        Scenes.Create("View", made, view =>
        {
            view.Rotation = Angles.ToQuaternion(new(Pitch, 0, 0));
            view.Add<CameraShot>(shot =>
            {
                shot.Follow = made;
                shot.FollowOffset = ViewOffset;
                shot.FieldOfView = Lens;
            });
        });
    });

    /// <summary>What a lesson of several steps points with: an arrow that comes down to each place, and a camera that visits it.</summary>
    public static TutorialArrowController AddPointers(SceneObject lesson)
    {
        var pointers = AddPointers(lesson, AddPointer(lesson));
        pointers.cam = CameraSetup.AddView(lesson);
        pointers.camOffset = NearView;
        return pointers;
    }

    /// <summary>The same without the camera, and with an arrow of the lesson's own.</summary>
    public static TutorialArrowController AddPointers(SceneObject lesson, SceneObject arrow) => lesson.Add<TutorialArrowController>(it =>
    {
        it.arrows.verticalArrow = arrow;
        it.arrows.horizontalArrow = Premises.Shared.arrowLooker;
        it.screenArrow = Premises.Shared.worldToCanvasTutorialArrow;
    });

    /// <summary>Its owner puts it over one place after the other. Hidden until it is needed.</summary>
    public static SceneObject AddPointer(SceneObject lesson) =>
        Scenes.CreateInactive("Pointer", lesson, made => AddArrow(made, made.Position + new Vector3(0, Lowered, 0)).Active = true);

    /// <summary>Hovers over a place; hidden until it is needed.</summary>
    public static SceneObject AddArrow(SceneObject parent, Vector3 place) => Scenes.CreateInactive("Arrow", parent, made =>
    {
        made.Position = place;
        var spot = Scenes.Create("Spot", made);
        made.Add<ArrowPositionAdjusterByCamera>(it =>
        {
            it.target = spot;
            it.visibleVec = new(0, Hover, 0);
            it.obstructionMask = 1 << Layers.Add(Obstacle);
        });
        var moving = Scenes.Create("Moving", spot);
        made.Add<ArrowAnimator>(it =>
        {
            it.target = moving;
            it.maxYSize = Bob;
        });
        made.Add<ArrowModelSelectorFromRemote>(it =>
        {
            it.oldModel = Model(moving, ArrowModels.Flat.Value);
            it.newModel = Model(moving, ArrowModels.Round.Value);
        });
    });

    /// <summary>Hidden until it is chosen; faces the camera and leans back a little.</summary>
    static SceneObject Model(SceneObject parent, MeshData mesh) => Scenes.CreateInactive("Model", parent, made =>
    {
        made.LocalEulerAngles = new(-Tilt, 180, 0);
        made.Show(mesh);
    });

    static OnBoardingDash AddLine(SceneObject parent, SceneObject target) => Scenes.Create("Line", parent, made =>
    {
        var band = Scenes.CreateInactive("Band", made);
        var line = band.Add<DashedLine>(it =>
        {
            it.Width = LineWidth;
            it.Colour = Palette.Sale;
            it.HasArrows = false;
        });
        return made.Add<OnBoardingDash>(it =>
        {
            it.firstTarget = PlayerMovement.Current.Object;
            it.target = target;
            it.lineRenderer = line;
            it.sfObject = band;
        });
    });

    /// <summary>Goes round the player's feet, or over his head where the floor can't be seen.</summary>
    static ArrowLooker AddFloorArrow(SceneObject parent)
    {
        ArrowLooker? looker = null;
        Scenes.CreateInactive("Arrow", parent, made =>
        {
            var model = made.Put(ArrowModels.Lying.Value, scale: 0.6f);
            looker = made.Add<ArrowLooker>(it =>
            {
                it.arrowModel = model;
                it.closingDistance = Ahead + 1;
                it.arrowPositionAdjuster = made.Add<ArrowPositionAdjusterByCamera>(adjuster =>
                {
                    adjuster.target = model;
                    adjuster.obstructionMask = 1 << Layers.Add(Obstacle);
                    adjuster.visibleVec = new(0, 0.06f, Ahead);
                    adjuster.inVisibleVec = new(0, 2.5f, Ahead);
                    adjuster.inVisibleVecCarpet = new(0, 2.5f, Ahead);
                });
            });
        });
        return looker!;
    }

    static WorldToCanvasTutorialArrow AddScreenArrow(SceneObject player)
    {
        var layer = Elements.Layer("Guide arrow", Windows.HudOrder - 1);
        var (onPlayer, onTarget, arrow) =
            (Elements.Holder(layer.Object, "On player"), Elements.Holder(layer.Object, "On target"), Elements.Holder(layer.Object, "Arrow"));
        onPlayer.Size = new(MarkerSize);
        var pointer = Elements.Holder(arrow.Object, "Pointer");
        Elements.Icon(pointer.Object, Icons.Arrow, ArrowSize);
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
