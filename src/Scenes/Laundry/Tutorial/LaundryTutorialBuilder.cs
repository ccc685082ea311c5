using _Game.Scripts.Scripts_Glimrod;
using PlovikStudio.ArcadeIdleSystem.Utils.AlternativeOnboarding;

namespace Quenvar.SceneBuilders;

/// <summary>Builds what teaches the way of the clothes: a line from place to place, an arrow over each, and words on the floor.</summary>
static class LaundryTutorialBuilder
{
    const float LineWidth = 0.42f, FieldOfViewDegrees = 32, PitchDegrees = 45;

    /// <summary>Where words lie that say what to do, seen from a goal and from the money pile.</summary>
    static readonly Vector3 CaptionBeforeGoal = new(0, 0.03f, -0.55f), CaptionBeforePile = new(0, 0, -0.4f);

    static readonly Vector3 ViewOffset = new(0, 14, -14);

    /// <summary>Makes the laundry ready for its tutorial: the storages in the order in which clothes pass them, and the money at the desk.</summary>
    public static void Add(
        SceneObject laundry, Storage basket, Storage machineInput, Storage machineOutput, Storage railEntry, CurrencyStorage earnings)
    {
        // Wider than the arms reach: whoever has taken the money has been there.
        var cashierZone = earnings.Object.AddEmpty("Cashier zone", default);
        ZoneProps.AddTrigger(cashierZone, 3, 2.6f);
        cashierZone.Add<CashierZone>();
        var paymentGoal = cashierZone.AddEmpty("Wages", CaptionBeforePile);
        SceneObject[] targets =
        [
            AddGoal(basket), AddGoal(machineInput), AddGoal(machineOutput), AddGoal(railEntry), AddGoal(cashierZone, cashierZone),
        ];
        Scenes.Create("Guide", laundry, made => made.Add<LaundryTutorialManager>(guide =>
        {
            guide.targetList.AddRange(targets);
            foreach (var target in targets) guide.arrowList.Add(GuideProps.AddArrow(made, target.Position));
            guide.onBoardingDash = AddLine(made, targets[0]);
            AddCaptions(made,
            [
                (targets[0], "1. PICK UP", basket, false), (targets[1], "2. WASH", machineInput, true),
                (targets[2], "3. TAKE OUT", machineOutput, false), (targets[3], "4. HANG UP", railEntry, true),
                (paymentGoal, "5. GET PAID", earnings, false),
            ]);
            made.Add<PurchaseGuide>(it =>
            {
                it.earnings = earnings;
                it.arrow = GuideProps.AddArrow(made, default);
                it.line = guide.onBoardingDash;
                it.arrowLooker = BusinessBuilder.Shared.arrowLooker;
                it.screenArrow = BusinessBuilder.Shared.worldToCanvasTutorialArrow;
                it.ring = GuideProps.AddRing(made, PlayerGuideBuilder.RingSize);
                it.ring.Add<PlayerFollower>(follower => follower.player = PlayerMovement.Current.Object);
            });
        }));
    }

    /// <summary>
    /// Adds words on the floor before the goals of the first tutorial: all of them beside a line that leads from one to the next, and without it
    /// one after the other.
    /// </summary>
    static void AddCaptions(SceneObject guide, (SceneObject Goal, string Text, Storage Storage, bool IsBringing)[] captions)
    {
        var allCaptions = Scenes.CreateInactive("Captions", guide);
        foreach (var (goal, text, storage, _) in captions)
        {
            var handler = AddCaption(allCaptions, goal, text).Add<OnBoardCanvasHandler>(it => it.isFirst = goal == captions[0].Goal);
            // The last one is about money, which is taken when the rest is learnt.
            if (goal == captions[^1].Goal) storage.onTakeItem.Add(_ => handler.DestroyTarget());
            else handler.Object.Add<VoidEventListener>(it => it.gameEvent = BusinessBuilder.Shared.onOnboardingDone)
                .eventResponse.Add(_ => handler.DestroyTarget());
        }
        Scenes.Create("Steps", guide, made => made.Add<OnBoardingControl>(control =>
        {
            control.openingObjectsAfterOnboarding = [allCaptions];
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
        made.Position = goal.Position + CaptionBeforeGoal;
        ZoneSignBuilder.Write(made, 2.6f, 0.6f, text, 36);
    });

    static SceneObject AddGoal(Storage storage) => AddGoal(storage.Object, storage.trigger!.Object);

    /// <summary>Adds a goal of the tutorial, with a view for the camera, which may come to show it.</summary>
    static SceneObject AddGoal(SceneObject parent, SceneObject host) => Scenes.Create("Goal", parent, made =>
    {
        made.Position = host.Position with { Y = 0 };
        Scenes.Create("View", made, view =>
        {
            view.Rotation = Angles.ToQuaternion(new(PitchDegrees, 0, 0));
            view.Add<CameraShot>(shot =>
            {
                shot.Follow = made;
                shot.FollowOffset = ViewOffset;
                shot.FieldOfViewDegrees = FieldOfViewDegrees;
            });
        });
    });

    static OnBoardingDash AddLine(SceneObject parent, SceneObject target) => Scenes.Create("Line", parent, made =>
    {
        var band = Scenes.CreateInactive("Band", made);
        var line = band.Add<DashedLine>(it =>
        {
            it.Width = LineWidth;
            it.Colour = Palette.Yellow;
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
}
