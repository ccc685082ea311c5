using PlovikStudio.ArcadeIdleSystem.Tutorial;
using PlovikStudio.ArcadeIdleSystem.Utils;
using PlovikStudio.ArcadeIdleSystem.Utils.AlternativeOnboarding;

namespace Quenvar.Tests;

/// <summary>A new player's first minute in the laundry.</summary>
public sealed class LaundryTutorialTests : GameRun
{
    static readonly int StepCount = Enum.GetValues<LaundryTutorialStep>().Length;

    readonly PathGuide _guide = new();
    Tutorial _tutorial = null!;

    static SceneObject PlayerObject => PlayerMovement.Current.Object;

    static WorldToCanvasTutorialArrow ScreenArrow => GameManager.Instance.worldToCanvasTutorialArrow;

    [Theory]
    [InlineData(true, ArrowOnboardingState.Default, 0)]
    [InlineData(false, ArrowOnboardingState.NewModel, 4)]
    [InlineData(true, ArrowOnboardingState.Sprite, 0)]
    public void A_new_player_is_led_from_the_basket_to_the_money(bool hasLine, ArrowOnboardingState arrows, int expectedVisits)
    {
        StartWithGuidance(hasLine, arrows);
        Assert.False(World.Tap(nameof(SceneChangeButton)));
        Assert.DoesNotContain(Scenes.FindFirst<CurrencyStorage>()!.modelLayerContainer.hugeLayers, chest => chest.Object.IsActiveInScene);
        var steps = new List<string>();
        AnalyticsManager.Instance.EventPusher.onFirebaseEventPushed += name => { if (name.StartsWith("tutorial")) steps.Add(name); };
        var shown = new HashSet<CameraShot>();
        CameraHandler.Current.mainCamera.OnBlendStarted += (shot, _) => { if (shot.Priority > 5) shown.Add(shot); };
        bool isOnScreen = arrows == ArrowOnboardingState.Sprite;
        for (int step = 0; step < StepCount; step++)
        {
            AssertIsLedTo(step, hasLine, isOnScreen);
            FinishStep(step);
        }
        Assert.Equal(["tutorial", "tutorial", "tutorial", "tutorial_done", "tutorial"], steps);
        Assert.True(PlayerRecord.isOnboardingDone);
        World.WaitUntil(() => !_tutorial.Object.Active, 10);
        AssertIsLedNowhere();
        Assert.Equal(expectedVisits, shown.Count);
        World.WaitUntil(() => IdleInventory.TotalMoney > 0, 15);

        BuyFirstBuilding(isOnScreen);
        Assert.True(World.Tap(nameof(SceneChangeButton)));
        World.WaitUntil(() => SceneController.activeSceneType == SceneType.SceneSelection, 10);
    }

    [Fact]
    public void The_tutorial_also_ends_for_whoever_stands_at_the_money_already()
    {
        StartWithGuidance(hasLine: true, ArrowOnboardingState.Default);
        for (int step = 0; step < 3; step++) FinishStep(step);
        World.WaitUntil(() => _guide.Lead(World, _tutorial.targetList[^1].Position), 20);
        _tutorial.stacker.Clear();
        World.WaitUntil(() => !_tutorial.Object.Active, 4);
    }

    [Fact]
    public void The_first_machine_hurries_only_until_the_laundry_is_learnt()
    {
        StartWithGuidance(hasLine: true, ArrowOnboardingState.Default);
        var washer = (WashMachine)CurrentScene.Find(Buildings.FirstWashingMachine);
        float usualSpeed = LaundryRemoteConfig.Current.washMachineRaySpeeds[0];
        washer.inputStorage.BuildStorage(6);
        World.WaitUntil(() => washer.controllersOnBand.Exists(garment => garment.Speed > usualSpeed), 10);
        LaundryLesson.End();
        World.Step(2);
        World.WaitUntil(() => washer.controllersOnBand.Exists(garment => garment.Speed == usualSpeed), 10);
    }

    [Fact]
    public void The_arrow_on_the_screen_lies_on_a_goal_in_sight_and_points_towards_others()
    {
        StartWithGuidance(hasLine: true, ArrowOnboardingState.Sprite);
        var arrow = ScreenArrow;
        var goal = arrow.target = Scenes.Create("Goal");
        foreach (var (direction, expectedTurn) in new[] { (new Vector3(60, 0, 0), -90f), (new(-60, 0, 0), 90), (new(0, 0, -60), 180) })
        {
            goal.Position = PlayerObject.Position + direction;
            World.Run(1); // it glides there
            Assert.InRange(MathF.Abs(MathF.IEEERemainder(arrow.mainFollower.TurnDegrees - expectedTurn, 360)), 0, 25);
            Assert.Equal(arrow.arrowOffset * Screen.Scale, Vector3.Distance(arrow.mainFollower.Position, arrow.playerFollower.Position), 1f);
        }
        goal.Position = PlayerObject.Position + new Vector3(2, 0, 0);
        World.Step(2);
        Assert.Equal(arrow.targetFollower.Position, arrow.mainFollower.Position);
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
        Assert.Equal(_tutorial.targetList[0], _tutorial.currentTarget);
        Assert.True(_tutorial.arrowLooker.IsActiveAndEnabled);
    }

    [Fact]
    public void Whoever_knows_the_laundry_is_led_to_work_to_his_money_and_to_what_it_buys_until_he_has_bought()
    {
        StartWithGuidance(hasLine: true, ArrowOnboardingState.Default);
        WaitForDoors();
        LaundryLesson.End();
        _tutorial.FinishOnboarding();
        var (steps, hands) = (_tutorial.targetList, _tutorial.stacker);
        var guide = Scenes.FindFirst<PurchaseGuide>()!;
        var (pile, room) = (guide.earnings, CurrentScene.Find(Buildings.StaffRoom));
        int price = room.dropZone!.Price!.Value;
        AssertLeadsTo(steps[(int)LaundryTutorialStep.PickUp]);
        foreach (var (piece, step) in new[] { (Pieces.DirtyCloth, LaundryTutorialStep.Wash), (Pieces.CleanCloth, LaundryTutorialStep.HangUp) })
        {
            hands.AddOneItem(Pool.Take(piece), isAnimated: false, beyondCapacity: false);
            AssertLeadsTo(steps[(int)step]);
            foreach (var carried in hands.TakeAllItems()) Pool.Return(carried);
        }
        pile.StartRoutine(pile.GenerateItems(Pieces.MoneyNote, pile.Object, price, ProduceMethod.JumpOut, 0.3f, 1));
        AssertLeadsTo(pile.Object);
        IdleInventory.EarnMoney(price);
        AssertLeadsTo(room.dropZone.Object);
        CurrentScene.Unlock(Buildings.StaffRoom);
        AssertLeadsTo(null);
        Restart();
        WaitForGame();
        WaitForDoors();
        guide = Scenes.FindFirst<PurchaseGuide>()!;
        World.AssertStays(() => !guide.arrow.Active, 1);

        void AssertLeadsTo(SceneObject? goal) => World.WaitUntil(() => guide.arrowLooker.target == goal, 2, $"the way to {goal}");
    }

    void AssertIsLedTo(int step, bool hasLine, bool isOnScreen)
    {
        var goal = _tutorial.targetList[step];
        Assert.Equal(goal, _tutorial.currentTarget);
        Assert.Equal(isOnScreen ? [] : [step], Enumerable.Range(0, StepCount).Where(i => _tutorial.arrowList[i].Active));
        Assert.Equal(isOnScreen ? goal : null, ScreenArrow.target);
        var words = Scenes.FindFirst<OnBoardingControl>();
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
        World.WaitUntil(() => _guide.Lead(World, goal.Position) && (isLast || _tutorial.currentTarget != goal), 40, $"the end of step {step}");
    }

    /// <summary>The first thing that he can buy is the last that he is led to.</summary>
    void BuyFirstBuilding(bool isOnScreen)
    {
        IdleInventory.EarnMoney(20);
        World.WaitUntil(() =>
        {
            if (Goal() is var goal && goal) _guide.Lead(World, goal.Position);
            return Scenes.FindAll<Building>().Exists(building => building.dropZone && building.IsUnlocked);
        }, 20, "the first purchase");
        World.WaitUntil(() => !Goal(), 1);

        SceneObject? Goal() => isOnScreen ? ScreenArrow.target : _tutorial.arrowLooker.target;
    }

    void StartWithGuidance(bool hasLine, ArrowOnboardingState arrows)
    {
        Start();
        WaitForConfiguration();
        LaundryRemoteConfig.Current.useArrowOnboarding = hasLine;
        LaundryRemoteConfig.Current.ArrowOnboardingState = arrows;
        World.WaitUntil(() => SceneManager.loadedScenes.Contains(SceneType.Laundry), 20);
        _tutorial = Scenes.FindFirst<Tutorial>()!;
    }
}
