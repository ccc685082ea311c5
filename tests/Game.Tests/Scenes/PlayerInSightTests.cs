/*
 * Puts the player on a grid of reachable places around a business and checks that the camera shows
 * him at each, in a wide, a tall and a square window. Everything is bought first, so that the
 * rooms are open. Places where he is out of the picture are gathered and reported together,
 * relative to the business's origin.
 */
namespace Quenvar.Tests;

public sealed class PlayerInSightTests : GameRun
{
    const int Reach = 50, StepDistance = 2, MaxCameraShows = 20;

    [Theory]
    [InlineData(SceneType.Laundry)]
    [InlineData(SceneType.Carpet)]
    [InlineData(SceneType.Carwash)]
    [InlineData(SceneType.SceneSelection)]
    public void The_player_gets_nowhere_that_the_picture_does_not_show(SceneType business)
    {
        Start();
        WaitAndVisit(business);
        BuyEverything();
        var origin = Businesses.All.First(each => each.Type == business).Origin;
        var lost = new List<string>();
        foreach (var (width, height) in new[] { (1280, 720), (720, 1280), (1000, 1000) })
        {
            Screen.Resize(width, height);
            foreach (var place in FindPlaces(origin))
                if (!IsSeenAt(place)) lost.Add($"{width}x{height}: {place - origin}");
        }
        Assert.Empty(lost);
    }

    /// <summary>
    /// Judged one unit above his position. Z has to be positive because a point behind the camera
    /// can also fall between 0 and 1 on X and Y.
    /// </summary>
    static bool IsPlayerSeen =>
        CameraRig.WorldToViewport(GameManager.Instance.playerMovement.Position + Vector3.UnitY) is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 };

    /// <summary>
    /// From -50 to 50 in steps of 2 there are 51 values on each axis, so 2601 points are tried.
    /// Those without ground are left out.
    /// </summary>
    static IEnumerable<Vector3> FindPlaces(Vector3 origin)
    {
        for (int x = -Reach; x <= Reach; x += StepDistance)
            for (int z = -Reach; z <= Reach; z += StepDistance)
                if (Navigation.FindGround(origin + new Vector3(x, 0, z), 0.4f) is { } ground) yield return ground;
    }

    /// <summary>More comes on offer with every room.</summary>
    void BuyEverything()
    {
        // One call unlocks only what is on offer at that moment, hence the repetition with a
        // second in between for new offers to appear.
        for (int second = 0; second < 20; second++)
        {
            CurrentScene.UnlockAll();
            World.Run(1);
        }
    }

    /// <summary>What was just bought may be shown first, one thing after the other.</summary>
    bool IsSeenAt(Vector3 place)
    {
        GameManager.Instance.playerCharacter.collider.Enabled = false; // he trades and buys nothing on his way
        GameManager.Instance.playerMovement.Arrive(place);
        World.Step();
        // Ends as soon as he is in the picture. A place counts as lost only after 20 rounds of
        // waiting for a show to end.
        for (int show = 0; show < MaxCameraShows && !IsPlayerSeen; show++)
        {
            World.WaitUntil(() => !GameManager.Instance.cameraHandler.IsShowing, 30);
            World.Run(1); // the camera returns to him
        }
        return IsPlayerSeen;
    }
}
