using _Game.Scripts.Scripts_Glimrod;
using PlovikStudio.ArcadeIdleSystem.Utils.AlternativeOnboarding;

namespace Quenvar.SceneBuilders;

/// <summary>Builds what teaches the way of the clothes: a line from place to place, an arrow over each, and words on the floor.</summary>
static class LaundryTutorialBuilder
{
    const float LineWidth = 0.6f;

    /// <summary>Where words lie that say what to do, seen from a goal and from the money pile.</summary>
    static readonly Vector3 CaptionBeforeGoal = new(0, 0.03f, -0.55f), CaptionBeforePile = new(0, 0.03f, -0.95f);

    /// <summary>The same for the basket, before which the player begins and would stand on them.</summary>
    static readonly Vector3 CaptionBesideBasket = new(-1.4f, 0.03f, -0.55f);

    static readonly Vector3 ViewOffset = new(0, 14, -14);

    static readonly Template<UiGroup> WalkHint = GuideProps.MakeHint("Walk with the arrow keys or drag the mouse", 800);

    /// <summary>Adds the tutorial, which goes the way of the clothes: from the basket through the machine to the rail, and to the money.</summary>
    public static void Add(SceneObject laundry, CheckOutInputStorage basket, Machine washer, MetalBar rail, CurrencyStorage earnings)
    {
        var pickUp = basket.checkOutOutputStorage;
        // Wider than the arms reach: whoever has taken the money has been there.
        var cashierZone = earnings.Object.AddEmpty("Cashier zone", default);
        ZoneProps.AddTrigger(cashierZone, 3, 2.6f);
        cashierZone.Add<CashierZone>();
        Lesson[] lessons = [.. Enum.GetValues<LaundryTutorialStep>().Select(MakeLesson)];
        Scenes.Create("Guide", laundry, made => made.Add<LaundryTutorialManager>(guide =>
        {
            guide.targetList.AddRange(lessons.Select(lesson => lesson.Goal));
            // Over the thing itself: over the place where one stands an arrow would cover the player.
            foreach (var lesson in lessons) guide.arrowList.Add(GuideProps.AddArrow(made, lesson.Storage.Position));
            guide.onBoardingDash = AddLine(made, guide.targetList[0]);
            AddCaptions(made, lessons);
            made.Add<PurchaseGuide>(it =>
            {
                it.earnings = earnings;
                it.arrow = GuideProps.AddArrow(made, default);
                it.line = guide.onBoardingDash;
                it.arrowLooker = BusinessBuilder.Shared.arrowLooker;
                it.screenArrow = BusinessBuilder.Shared.worldToCanvasTutorialArrow;
                it.ring = GuideProps.AddRing(made, PlayerGuideBuilder.RingSize);
                it.ring.Add<PlayerFollower>(follower => follower.player = BusinessBuilder.Shared.playerMovement.Object);
            });
        }));
        GuideProps.AddLoadGuide(laundry, PlayerBuilder.LaundryBrain);
        var player = BusinessBuilder.Shared.playerMovement;
        GuideProps.AddIdleHint(laundry, WalkHint, delay: 3, () => player.LastMoveTime == 0 && !PersistManager.Instance.IsOnboardingDone);
        var washed = washer.buildingItem.craftItem!.yieldCurrency;
        if (!rail.inputStorage.HasCurrency(washed))
            Log.Error($"The laundry's tutorial never ends: it brings {washed} to the rail, which doesn't take it. It lacks a step in between.");
        washer.Object.Add<MachineHack>(static it => it.onOnboardingDone = BusinessBuilder.Shared.onOnboardingDone);

        Lesson MakeLesson(LaundryTutorialStep step)
        {
            int number = (int)step + 1;
            return step switch
            {
                LaundryTutorialStep.PickUp => new(AddGoal(pickUp), $"{number}. PICK UP", pickUp, CaptionOffset: CaptionBesideBasket),
                LaundryTutorialStep.Wash => new(AddGoal(washer.inputStorage), $"{number}. WASH", washer.inputStorage, IsBringing: true),
                LaundryTutorialStep.TakeOut => new(AddGoal(washer.outputStorage), $"{number}. TAKE OUT", washer.outputStorage),
                LaundryTutorialStep.HangUp => new(AddGoal(rail.inputStorage), $"{number}. HANG UP", rail.inputStorage, IsBringing: true),
                LaundryTutorialStep.GetPaid => new(
                    AddGoal(cashierZone, cashierZone), $"{number}. GET PAID", earnings, CaptionOffset: CaptionBeforePile),
                _ => throw new ArgumentOutOfRangeException(nameof(step), step, "The tutorial has nothing to say about this step."),
            };
        }
    }

    /// <summary>
    /// Adds words on the floor before the goals of the first tutorial: all of them beside a line that leads from one to the next, and without it
    /// one after the other.
    /// </summary>
    static void AddCaptions(SceneObject guide, Lesson[] lessons)
    {
        var allCaptions = Scenes.CreateInactive("Captions", guide);
        foreach (var lesson in lessons)
        {
            var caption = AddCaption(allCaptions, lesson).Add<OnBoardCanvasHandler>(it => it.isFirst = lesson == lessons[0]);
            // The last one is about money, which is taken when the rest is learnt.
            if (lesson == lessons[^1]) lesson.Storage.onTakeItem.Add(_ => caption.DestroyTarget());
            else EventListenerProps.Listen(caption.Object, BusinessBuilder.Shared.onOnboardingDone, caption.DestroyTarget);
        }
        Scenes.Create("Steps", guide, made => made.Add<OnBoardingControl>(control =>
        {
            control.openingObjectsAfterOnboarding = [allCaptions];
            foreach (var lesson in lessons)
            {
                var step = AddCaption(made, lesson);
                step.Active = false;
                control.allOnboardings.Add(step.Add<AlternativeOnboarding>(it =>
                {
                    it.control = control;
                    it.storage = lesson.Storage;
                    it.isBringing = lesson.IsBringing;
                }));
            }
        }));
    }

    static SceneObject AddCaption(SceneObject parent, Lesson lesson) => Scenes.Create("Caption", parent, made =>
    {
        made.Position = lesson.Goal.Position + (lesson.CaptionOffset ?? CaptionBeforeGoal);
        ZoneSignBuilder.Write(made, 2.6f, 0.6f, lesson.Text, 36);
    });

    static SceneObject AddGoal(Storage storage) => AddGoal(storage.Object, storage.trigger!.Object);

    /// <summary>Adds a goal of the tutorial, with a view for the camera, which may come to show it.</summary>
    static SceneObject AddGoal(SceneObject parent, SceneObject host) => Scenes.Create("Goal", parent, made =>
    {
        made.Position = host.Position with { Y = 0 };
        Scenes.Create("View", made, view =>
        {
            view.Rotation = Angles.ToQuaternion(new(CameraBuilder.PitchDegrees, 0, 0));
            view.Add<CameraShot>(shot =>
            {
                shot.Follow = made;
                shot.FollowOffset = ViewOffset;
                shot.FieldOfViewDegrees = CameraBuilder.FieldOfViewDegrees;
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
        });
        return made.Add<OnBoardingDash>(it =>
        {
            it.firstTarget = BusinessBuilder.Shared.playerMovement.Object;
            it.target = target;
            it.lineRenderer = line;
            it.sfObject = band;
        });
    });

    /// <param name="Goal">Where the player is led.</param>
    /// <param name="Text">The caption, which says what to do.</param>
    /// <param name="Storage">The storage at which it is done.</param>
    /// <param name="IsBringing">Whether the player brings something there, rather than taking it.</param>
    /// <param name="CaptionOffset">Where the caption lies, seen from the goal; right before it unless given.</param>
    sealed record Lesson(SceneObject Goal, string Text, Storage Storage, bool IsBringing = false, Vector3? CaptionOffset = null);
}
