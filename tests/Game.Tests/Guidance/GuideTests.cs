/*
 * Leads a player through a five-step tutorial in a small room that GuideRoom.Open sets up, and
 * checks targets, arrows, the line, camera shots and pushed events on the way. Each test calls
 * Open first, which waits for the scene and fills _tutorial. Walk sets the stick once per call and
 * serves as RunUntil's condition, so the player is steered anew until he arrives. SceneList.All is
 * shared by all tests, which is why its laundry entry is kept and put back.
 */
using System.Numerics;
using _Game.Scripts;
using PlovikStudio.ArcadeIdleSystem.Tutorial;
using PlovikStudio.Managers;
using PlovikStudio.Managers.Scene;
using Quenvar.Engine;
using Quenvar.Gallery;
using Quenvar.Places;

namespace Quenvar.Tests.Guidance;

/// <summary>A new player in a whole game, with the first loop alone in the laundry's place.</summary>
public sealed class GuideTests : IDisposable
{
    /// <summary>
    /// Read when xUnit constructs the class for a test, so before Open runs.
    /// </summary>
    readonly (string, SceneBuilder) _laundry = SceneList.All[SceneList.Laundry];
    readonly HeadlessWorld _world = new();
    Tutorial _tutorial = null!;

    static SceneObject Player => GameManager.Instance.PlayerTransform;

    static WorldToCanvasTutorialArrow ScreenArrow => GameManager.Instance.worldToCanvasTutorialArrow;

    [Theory]
    [InlineData(true, ArrowOnboardingState.Default, 0)]
    [InlineData(false, ArrowOnboardingState.NewModel, 4)]
    [InlineData(true, ArrowOnboardingState.Sprite, 0)]
    public void ANewPlayerIsLedFromTheBasketToTheCashDesk(bool hasLine, ArrowOnboardingState arrows, int expectedVisits)
    {
        Open(hasLine, arrows);
        var steps = new List<string>();
        // Other events are left out, so that the list at the end shows the order of the tutorial's
        // own alone.
        AnalyticsManager.Instance.EventPusher.onFirebaseEventPushed += name => { if (name.StartsWith("tutorial")) steps.Add(name); };
        var shown = new HashSet<CameraShot>();
        // A set, so that a shot which blends in twice counts as one visit.
        GameManager.Instance.CameraHandler.mainCamera.OnBlendStarted += (shot, _) => { if (shot.Priority > 5) shown.Add(shot); };
        // With Sprite the one arrow on the canvas replaces both the arrows in the world and the
        // line, even where hasLine is true.
        bool isOnScreen = arrows == ArrowOnboardingState.Sprite;
        var (line, worldArrows) = (_tutorial.onBoardingDash!, _tutorial.arrowList);
        for (int step = 0; step < 5; step++)
        {
            var goal = _tutorial.targetList[step];
            Assert.Equal(goal, _tutorial.currentTarget);
            // Just the arrow with the index of the step may be on: [2] at step 2, none with
            // Sprite.
            Assert.Equal(isOnScreen ? [] : [step], Enumerable.Range(0, 5).Where(i => worldArrows[i].Active));
            Assert.Equal(isOnScreen ? goal : null, ScreenArrow.target);
            // Target and arrows must be right at once; the line is looked at after a tenth of a
            // second.
            _world.Run(0.1f);
            Assert.Equal(hasLine && !isOnScreen, line.sfObject.Active);
            if (line.sfObject.Active) Assert.Equal(goal.Position.X, line.lineRenderer.To.X, 0.01f);
            // Walk stands first so that it steers on every call. The last step has no next target
            // to wait for, so arriving is enough.
            Assert.True(_world.RunUntil(() => Walk(goal) && (step == 4 || _tutorial.currentTarget != goal), 40), $"Stuck at step {step}");
            // The stick is released by now, so the player stands still until his stack is full and
            // only then goes on.
            if (step == 0) Assert.True(_world.RunUntil(() => _tutorial.stacker.CurrentStackState == StackStates.Full, 3));
        }
        Assert.Equal(["tutorial", "tutorial", "tutorial", "tutorial_done", "tutorial"], steps);
        Assert.True(PersistManager.Instance.IsOnboardingDone);
        Assert.True(_world.RunUntil(() => !_tutorial.Object.Active, 3));
        Assert.DoesNotContain(worldArrows, arrow => arrow.Active);
        Assert.False(line.sfObject.Active || _tutorial.arrowLooker.IsOn || ScreenArrow.canvasRect.Object.Active);
        Assert.Equal(expectedVisits, shown.Count);
    }

    [Fact]
    public void TheArrowOnTheScreenPointsAtWhatIsSeenAndTowardsTheRest()
    {
        Open(hasLine: true, ArrowOnboardingState.Sprite);
        var arrow = ScreenArrow;
        var goal = arrow.target = Scenes.Create("Goal");
        // A goal at +60 on x calls for a turn of -90 degrees; with the tolerance of 25, anything
        // from -115 to -65 passes.
        foreach (var (way, expectedTurn) in new[] { (new Vector3(60, 0, 0), -90f), (new(-60, 0, 0), 90), (new(0, 0, -60), 180) })
        {
            goal.Position = Player.Position + way;
            _world.Run(1);
            Assert.InRange(MathF.Abs(Angles.Difference(arrow.mainFollower.Turn, expectedTurn)), 0, 25);
            Assert.Equal(arrow.arrowOffset * Screen.Scale, Vector3.Distance(arrow.mainFollower.Position, arrow.playerFollower.Position), 1f);
        }
        // Two units away the goal is in view, so the arrow sits on it instead of circling the
        // player.
        goal.Position = Player.Position + new Vector3(2, 0, 0);
        _world.Step(2);
        Assert.Equal(arrow.targetFollower.Position, arrow.mainFollower.Position);
        Scenes.DestroyNow(goal);
        _world.Step(2);
        Assert.False(arrow.mainFollower.Object.Active);
    }

    [Fact]
    public void AVisitElsewhereKeepsThePlayersPlaceAndBeginsTheGuidanceAnew()
    {
        Open(hasLine: true, ArrowOnboardingState.Default);
        // The first step has to be over, or finding the first target again after the visit would
        // prove nothing.
        Assert.True(_world.RunUntil(() => Walk(_tutorial.targetList[0]) && _tutorial.currentTarget != _tutorial.targetList[0], 20));
        var place = Player.Position;
        foreach (var scene in new[] { SceneType.SceneSelection, SceneType.Laundry })
        {
            SceneManager.Instance.ChangeScene(scene);
            Assert.True(_world.RunUntil(() => PersistManager.Instance.currentScene == scene && !SceneManager.Instance.isSceneChanging, 20));
        }
        Assert.Equal(0, Vector3.Distance(place, Player.Position), 0.1f);
        Assert.Equal(_tutorial.targetList[0], _tutorial.currentTarget);
        Assert.True(_tutorial.arrowLooker.IsOn);
    }

    public void Dispose()
    {
        SceneList.All[SceneList.Laundry] = _laundry;
        _world.Dispose();
    }

    void Open(bool hasLine, ArrowOnboardingState arrows)
    {
        GuideRoom.Open(hasLine, arrows);
        Assert.True(_world.RunUntil(() => SceneManager.loadedScenes.Contains(SceneType.Laundry), 20));
        _tutorial = Scenes.FindFirst<Tutorial>()!;
    }

    /// <summary>Steers towards a place; true once there, with the stick let go.</summary>
    bool Walk(SceneObject goal)
    {
        // Height doesn't count. A way of (3, 4) on x and z gives the stick (0.6, 0.8).
        var way = (goal.Position - Player.Position).Flat();
        bool isThere = way.Length() < 0.25f;
        _world.Stick = isThere ? default : new Vector2(way.X, way.Z).Normalized();
        return isThere;
    }
}
