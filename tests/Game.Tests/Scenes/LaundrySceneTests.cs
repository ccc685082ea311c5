namespace Quenvar.Tests;

public sealed class LaundrySceneTests : GameRun
{
    [Fact]
    public void Nobody_walks_into_a_wall()
    {
        Start();
        Enter();
        var body = PlayerMovement.Current.agent;
        body.PlaceAt(new(1.5f, 0, LaundryPlan.Wall - 1));
        body.Move(Vector3.UnitZ * 3);
        Assert.InRange(body.Position.Z, LaundryPlan.Wall - 0.7f, LaundryPlan.Wall - Walls.Thickness);
        body.PlaceAt(new(LaundryPlan.Right - 1, 0, 3));
        body.Move(Vector3.UnitX * 3);
        Assert.InRange(body.Position.X, LaundryPlan.Right - 0.7f, LaundryPlan.Right - Walls.Thickness);
    }

    [Theory, InlineData(1920, 1080), InlineData(720, 1280)]
    public void The_camera_shows_the_laundry_and_never_loses_the_player(int width, int height)
    {
        Start();
        Enter();
        Screen.Resize(width, height);
        var body = PlayerMovement.Current;
        foreach (var corner in new Vector3[] { new(-8, 0, -7.5f), new(10, 0, -7.5f), new(-6, 0, 7.5f), new(9, 0, 7.5f) })
        {
            body.agent.PlaceAt(corner);
            World.Run(0.5f);
            var seen = CameraRig.WorldToScreen(body.Position + Vector3.UnitY);
            Assert.InRange(seen.X, 0, width);
            Assert.InRange(seen.Y, 0, height);
            var camera = ViewPoint.Current.Position;
            Assert.True(camera.Z >= -24.2f); // the street with its cars, and no more
            if (width > height) Assert.Equal(0.6f, camera.X, 0.01f);
        }
    }

    void Enter()
    {
        WaitForGame();
        World.Run(0.5f);
    }
}
