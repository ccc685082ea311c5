/*
 * Follows a new player through the laundry's tutorial and checks every means of leading him:
 * arrows, the line on the ground, the arrow on the screen, words and camera, and afterwards the
 * guide to the next purchase. StartWithGuidance sets the configuration and fetches the tutorial,
 * so it has to run before the helpers that deal with steps. FinishStep walks to one goal, Learn
 * goes through them all, and StartAfterLesson skips them to reach the purchase guide at once. A
 * step's number is also the index of its goal and of its arrow.
 */
using PlovikStudio.ArcadeIdleSystem.Tutorial;
using PlovikStudio.ArcadeIdleSystem.Utils;
using PlovikStudio.ArcadeIdleSystem.Utils.AlternativeOnboarding;

namespace Quenvar.Tests;

/// <summary>A new player's first minute in the laundry.</summary>
public sealed class LaundryTutorialTests : GameRun
{
    /// <summary>
    /// Taken from the enum, so a step added there is walked and checked by the loops here without
    /// further change.
    /// </summary>
    static readonly int StepCount = Enum.GetValues<LaundryTutorialStep>().Length;

    readonly PathGuide _guide = new();
    /// <summary>
    /// Null until StartWithGuidance has run; FinishStep, Learn and the checks of steps rely on it.
    /// </summary>
    Tutorial _tutorial = null!;

    static SceneObject PlayerObject => GameManager.Instance.playerMovement.Object;

    /// <summary>Leads whoever has learnt the laundry.</summary>
    static PurchaseGuide Guide => Scenes.FindFirst<PurchaseGuide>()!;

    static WorldToCanvasTutorialArrow ScreenArrow => GameManager.Instance.worldToCanvasTutorialArrow;

    /// <summary>
    /// The third case asks for the line as well, but the arrow on the screen takes its place:
    /// AssertIsLedTo expects no line then, and no arrow in the scene.
    /// </summary>
    [Theory]
    [InlineData(true, ArrowOnboardingState.Default)]
    [InlineData(false, ArrowOnboardingState.NewModel)]
    [InlineData(true, ArrowOnboardingState.Sprite)]
    public void A_new_player_is_led_from_the_basket_to_the_money(bool hasLine, ArrowOnboardingState arrows)
    {
        StartWithGuidance(hasLine, arrows);
        for (int step = 0; step < StepCount; step++)
        {
            AssertIsLedTo(step, hasLine, isOnScreen: arrows == ArrowOnboardingState.Sprite);
            FinishStep(step);
        }
        Assert.True(PlayerRecord.isOnboardingDone);
        // The record is written as soon as the last step ends, while the tutorial itself may stay
        // a little longer. Its signs are therefore checked only once it is gone.
        World.WaitUntil(() => !_tutorial.Object.Active, 10);
        AssertIsLedNowhere();
        World.WaitUntil(() => IdleInventory.TotalMoney > 0, 15);
    }

    [Fact]
    public void A_new_player_who_stands_still_reads_how_one_walks_until_he_does()
    {
        Start();
        World.WaitUntil(static () => Scenes.FindAll<IdleHint>().Exists(static advice => advice.hint.Alpha == 1), 20);
        var hint = Scenes.FindFirst<IdleHint>()!.hint;
        World.Stick = Vector2.UnitX;
        World.WaitUntil(() => hint.Alpha == 0, 1);
        World.Stick = default;
        // He stands still again from here on, and the hint must not come back, as he has shown
        // that he can walk.
        World.AssertStays(() => hint.Alpha == 0, 5);
    }

    [Theory]
    [InlineData(ArrowOnboardingState.Default)]
    [InlineData(ArrowOnboardingState.Sprite)]
    public void Whoever_has_learnt_the_laundry_is_led_to_the_first_thing_that_he_can_buy(ArrowOnboardingState arrows)
    {
        StartWithGuidance(hasLine: true, arrows);
        Learn();
        IdleInventory.EarnMoney(20);
        World.WaitUntil(() =>
        {
            // The goal is read anew at each check, as it may change or be missing for a while.
            // Without one he stays where he is and only the purchase is looked for.
            if (Goal() is var goal && goal) _guide.Lead(World, goal.Position);
            // Buildings without a drop zone do not count, since one cannot walk up and buy them.
            return Scenes.FindAll<Building>().Exists(static building => building.dropZone && building.IsUnlocked);
        }, 20, "the first purchase");
        World.WaitUntil(() => !Goal(), 1);

        // The arrow on the screen keeps its own target; with the other arrows the tutorial's
        // looker holds it.
        SceneObject? Goal() => arrows == ArrowOnboardingState.Sprite ? ScreenArrow.target : _tutorial.arrowLooker.target;
    }

    [Theory]
    [InlineData(true, ArrowOnboardingState.Default, 0)]
    [InlineData(false, ArrowOnboardingState.NewModel, 4)]
    public void The_camera_shows_each_new_goal_to_whoever_has_no_line_to_it(bool hasLine, ArrowOnboardingState arrows, int expectedCount)
    {
        StartWithGuidance(hasLine, arrows);
        // A set counts each shot once, however often the camera blends to it. Only shots with a
        // priority above 5 are taken for goals being shown.
        var shown = new HashSet<CameraShot>();
        GameManager.Instance.cameraHandler.mainCamera.OnBlendStarted += (shot, _) => { if (shot.Priority > 5) shown.Add(shot); };
        Learn();
        Assert.Equal(expectedCount, shown.Count);
    }

    /// <summary>His hands are full then, and he can't take out what is clean.</summary>
    [Fact]
    public void Whoever_fetches_more_while_the_machine_works_is_led_to_it_once_more()
    {
        StartWithGuidance(hasLine: true, ArrowOnboardingState.Default);
        FinishStep(0);
        // Lead comes first in the condition because it does the walking at each check. The hands
        // are looked at only when it returns true.
        World.WaitUntil(() => _guide.Lead(World, _tutorial.targetList[1].Position) && !_tutorial.stacker.IsHolding, 20);
        // He goes back to the basket until his hands are full, against the order of the tutorial,
        // and so has no room for clean clothes.
        World.WaitUntil(() => _guide.Lead(World, _tutorial.targetList[0].Position) && _tutorial.stacker.IsFull, 20);
        // Having no goal ends the wait. Otherwise he follows whatever goal is named at that check,
        // which must include the machine again if he is ever to finish.
        World.WaitUntil(() => _tutorial.currentTarget is var goal && (!goal || _guide.Lead(World, goal!.Position) && PlayerRecord.isOnboardingDone), 60);
    }

    [Fact]
    public void The_way_to_town_is_closed_until_the_laundry_is_learnt()
    {
        StartWithGuidance(hasLine: true, ArrowOnboardingState.Default);
        // Tap answers whether the tap worked, so the same call serves for the closed and for the
        // open way.
        Assert.False(World.Tap(nameof(SceneChangeButton)));
        Learn();
        Assert.True(World.Tap(nameof(SceneChangeButton)));
        World.WaitUntil(() => SceneController.activeSceneType == SceneType.SceneSelection, 10);
    }

    [Theory]
    [InlineData(true, ArrowOnboardingState.Default)]
    [InlineData(false, ArrowOnboardingState.NewModel)]
    public void Whoever_quits_before_the_end_learns_all_of_it_another_time(bool hasLine, ArrowOnboardingState arrows)
    {
        StartWithGuidance(hasLine, arrows);
        for (int step = 0; step < 3; step++) FinishStep(step);
        // The run ends here without the last step, and the next start must begin at step 0 and not
        // at 3.
        World.Dispose();
        StartWithGuidance(hasLine, arrows);
        AssertIsLedTo(0, hasLine, isOnScreen: false);
    }

    [Fact]
    public void The_owner_hears_how_far_new_players_get()
    {
        StartWithGuidance(hasLine: true, ArrowOnboardingState.Default);
        var steps = new List<string>();
        AnalyticsManager.Instance.EventPusher.onFirebaseEventPushed += name => { if (name.StartsWith("tutorial")) steps.Add(name); };
        Learn();
        // The order counts too: the event for the end comes before the last plain one. The handler
        // is added after the start, so anything sent earlier is not in the list.
        Assert.Equal(["tutorial", "tutorial", "tutorial", "tutorial_done", "tutorial"], steps);
    }

    [Fact]
    public void The_tutorial_also_ends_for_whoever_stands_at_the_money_already()
    {
        StartWithGuidance(hasLine: true, ArrowOnboardingState.Default);
        for (int step = 0; step < 3; step++) FinishStep(step);
        World.WaitUntil(() => _guide.Lead(World, _tutorial.targetList[^1].Position), 20);
        // He is already at the last goal when his hands become empty, so the end has to come
        // without his walking up to it anew.
        _tutorial.stacker.Clear();
        World.WaitUntil(() => !_tutorial.Object.Active, 4);
    }

    [Fact]
    public void The_tutorial_also_ends_for_whoever_gets_his_money_from_a_cashier()
    {
        StartWithGuidance(hasLine: true, ArrowOnboardingState.Default);
        for (int step = 0; step < StepCount - 1; step++) FinishStep(step);
        World.WaitUntil(static () => Guide.earnings.items.Count > 0, 20);
        // Earnings that merely lie there do not end the tutorial; they have to be taken.
        Assert.True(_tutorial.Object.Active);
        // The note is taken straight from the pile, without the player, as a cashier would do it.
        Guide.earnings.TakeLastItem();
        World.WaitUntil(() => !_tutorial.Object.Active, 2);
    }

    [Fact]
    public void The_first_machine_hurries_only_until_the_laundry_is_learnt()
    {
        StartWithGuidance(hasLine: true, ArrowOnboardingState.Default);
        var washer = (WashMachine)CurrentScene.Find(Buildings.FirstWashingMachine);
        float usualSpeed = LaundryRemoteConfig.Current.washMachineRaySpeeds[0];
        washer.inputStorage.BuildStorage(6);
        // During the lesson garments run faster than the first configured speed, which is the one
        // that must apply once the lesson has ended.
        World.WaitUntil(() => washer.controllersOnBand.Exists(garment => garment.Speed > usualSpeed), 10);
        LaundryLesson.End();
        World.Step(2);
        World.WaitUntil(() => washer.controllersOnBand.Exists(garment => garment.Speed == usualSpeed), 10);
    }

    /// <summary>
    /// The goals lie 60 units away, far outside the view. One towards positive X turns the arrow by
    /// -90 degrees, one towards negative X by 90, and one towards negative Z by 180.
    /// </summary>
    [Theory]
    [InlineData(60, 0, -90)]
    [InlineData(-60, 0, 90)]
    [InlineData(0, -60, 180)]
    public void The_arrow_on_the_screen_points_to_a_goal_out_of_sight(float x, float z, float expectedTurn)
    {
        StartWithGuidance(hasLine: true, ArrowOnboardingState.Sprite);
        var arrow = ScreenArrow;
        arrow.target = Scenes.Create("Goal", build: made => made.Position = PlayerObject.Position + new Vector3(x, 0, z));
        World.Run(1); // it glides there
        // The remainder brings the difference into the range from -180 to 180, so that a full turn
        // does not count: 270 against an expected -90 gives 360 and thus 0. Up to 25 degrees off
        // are allowed.
        Assert.InRange(MathF.Abs(MathF.IEEERemainder(arrow.mainFollower.TurnDegrees - expectedTurn, 360)), 0, 25);
        // For a goal out of sight the arrow keeps a fixed distance from the player, which grows
        // with the scale of the screen.
        Assert.Equal(arrow.arrowOffset * Screen.Scale, Vector3.Distance(arrow.mainFollower.Position, arrow.playerFollower.Position), 1f);
    }

    [Fact]
    public void The_arrow_on_the_screen_lies_on_a_goal_in_sight_and_goes_with_it()
    {
        StartWithGuidance(hasLine: true, ArrowOnboardingState.Sprite);
        var arrow = ScreenArrow;
        var goal = arrow.target = Scenes.Create("Goal", build: static made => made.Position = PlayerObject.Position + new Vector3(2, 0, 0));
        World.WaitUntil(() => arrow.mainFollower.Position == arrow.targetFollower.Position, 1);
        // Once the goal is destroyed the arrow must vanish, and not stay where the goal was last
        // seen.
        Scenes.DestroyNow(goal);
        World.Step(2);
        Assert.False(arrow.mainFollower.Object.Active);
    }

    [Fact]
    public void A_visit_elsewhere_keeps_the_players_place_and_begins_the_tutorial_anew()
    {
        StartWithGuidance(hasLine: true, ArrowOnboardingState.Default);
        FinishStep(0);
        var place = PlayerObject.Position;
        Visit(SceneType.SceneSelection, SceneType.Laundry);
        Assert.Equal(0, Vector3.Distance(place, PlayerObject.Position), 0.1f);
        // Step 0 was finished before the visit and is the goal again: the place is kept, the
        // progress is not.
        Assert.Equal(_tutorial.targetList[0], _tutorial.currentTarget);
        Assert.True(_tutorial.arrowLooker.IsActiveAndEnabled);
    }

    [Fact]
    public void Whoever_has_too_little_money_is_led_to_the_work_that_comes_next()
    {
        StartAfterLesson();
        var (steps, hands) = (_tutorial.targetList, _tutorial.stacker);
        // Nothing is in his hands yet, so the next work is to pick something up.
        AssertGuideLeadsTo(steps[(int)LaundryTutorialStep.PickUp]);
        foreach (var (piece, step) in new[] { (Pieces.DirtyCloth, LaundryTutorialStep.Wash), (Pieces.CleanCloth, LaundryTutorialStep.HangUp) })
        {
            hands.AddOneItem(Pool.Take(piece), isAnimated: false, beyondCapacity: false);
            AssertGuideLeadsTo(steps[(int)step]);
            // Emptying the hands leaves a single kind for the next round; with both, it would be
            // unclear which of them the guide follows.
            foreach (var carried in hands.TakeAllItems()) Pool.Return(carried);
        }
    }

    [Fact]
    public void Whoever_has_earned_enough_is_led_to_his_money_and_then_to_what_it_buys()
    {
        StartAfterLesson();
        var (pile, zone) = (Guide.earnings, CurrentScene.Find(Buildings.StaffRoom).dropZone!);
        int price = zone.Price!.Value;
        // Puts notes worth the price on the pile. He does not own them yet, so the guide must lead
        // to the pile and not to the zone.
        pile.StartRoutine(pile.GenerateItems(Pieces.MoneyNote, pile.Object, price, ProduceMethod.JumpOut, 0.3f, 1));
        AssertGuideLeadsTo(pile.Object);
        // The amount is credited directly while the notes may still lie there. What he owns must
        // now count for more than what waits on the pile.
        IdleInventory.EarnMoney(price);
        AssertGuideLeadsTo(zone.Object);
    }

    [Fact]
    public void Whoever_has_bought_something_is_led_nowhere_any_more()
    {
        StartAfterLesson();
        CurrentScene.Unlock(Buildings.StaffRoom);
        AssertGuideLeadsTo(null);
        Restart();
        WaitForGame();
        WaitForDoors();
        // Watched for a whole second, so that a guide which starts a little after the doors open
        // is noticed too.
        World.AssertStays(static () => !Guide.arrow.Active, 1);
    }

    /// <summary>
    /// Checks all means of leading together, so that one which lags behind or shows without being
    /// asked for is found. For step 2 with a line, only arrow 2 is active, the screen arrow has no
    /// target, no words are there and the line ends at the goal.
    /// </summary>
    void AssertIsLedTo(int step, bool hasLine, bool isOnScreen)
    {
        var goal = _tutorial.targetList[step];
        Assert.Equal(goal, _tutorial.currentTarget);
        Assert.Equal(isOnScreen ? [] : [step], Enumerable.Range(0, StepCount).Where(i => _tutorial.arrowList[i].Active));
        Assert.Equal(isOnScreen ? goal : null, ScreenArrow.target);
        var words = Scenes.FindFirst<OnBoardingControl>();
        // With the line no control for the words exists at all, hence null and not an empty list.
        Assert.Equal(hasLine ? null : [step], words ? Enumerable.Range(0, StepCount).Where(i => words.allOnboardings[i].Object.Active) : null);
        World.Run(0.1f); // until the line is drawn
        var line = _tutorial.onBoardingDash!;
        Assert.Equal(hasLine && !isOnScreen, line.sfObject.Active);
        if (line.sfObject.Active) Assert.Equal(goal.Position.X, line.lineRenderer.To.X, 0.01f);
    }

    void AssertIsLedNowhere()
    {
        Assert.DoesNotContain(_tutorial.arrowList, arrow => arrow.Active);
        Assert.False(_tutorial.onBoardingDash!.sfObject.Active);
        Assert.False(_tutorial.arrowLooker.IsActiveAndEnabled);
        Assert.False(ScreenArrow.canvasRect.Object.Active);
    }

    /// <summary>Goes where a step leads, and stays until the next one begins; after the last there is none.</summary>
    void FinishStep(int step)
    {
        var goal = _tutorial.targetList[step];
        bool isLast = step == StepCount - 1;
        // He keeps being led while the goal stays the same, for at most 40 seconds. For the last
        // step it is enough that Lead returns true, as no other goal follows.
        World.WaitUntil(() => _guide.Lead(World, goal.Position) && (isLast || _tutorial.currentTarget != goal), 40, $"the end of step {step}");
    }

    /// <summary>
    /// Allows two seconds, since the guide need not turn at once. A null goal means that it leads
    /// nowhere.
    /// </summary>
    void AssertGuideLeadsTo(SceneObject? goal) => World.WaitUntil(() => Guide.arrowLooker.target == goal, 2, $"the way to {goal}");

    void Learn()
    {
        for (int step = 0; step < StepCount; step++) FinishStep(step);
        // Returns only when the tutorial is switched off, so that the caller meets the laundry as
        // it is after the lesson.
        World.WaitUntil(() => !_tutorial.Object.Active, 10);
    }

    void StartAfterLesson()
    {
        StartWithGuidance(hasLine: true, ArrowOnboardingState.Default);
        WaitForDoors();
        // Both calls are needed: one ends the lesson, the other the tutorial that is already
        // running in this scene. No step is walked, so he comes out of it with empty hands.
        LaundryLesson.End();
        _tutorial.FinishOnboarding();
    }

    void StartWithGuidance(bool hasLine, ArrowOnboardingState arrows)
    {
        Start();
        WaitForConfiguration();
        // Set after the configuration has arrived, which could otherwise replace these values, and
        // before the wait for the laundry, whose tutorial is to start with them.
        LaundryRemoteConfig.Current.useArrowOnboarding = hasLine;
        LaundryRemoteConfig.Current.ArrowOnboardingState = arrows;
        World.WaitUntil(() => SceneManager.loadedScenes.Contains(SceneType.Laundry), 20);
        _tutorial = Scenes.FindFirst<Tutorial>()!;
    }
}
