/*
 * Enters the laundry and checks that its walls stop the player, that the camera keeps him in the
 * picture, and that no buttons overlap in a narrow window. The first two tests put the player's
 * agent in place directly. The third lets a bot play until the buttons are there and then compares
 * their rectangles in world space.
 */
namespace Quenvar.Tests;

public sealed class LaundrySceneTests() : BusinessRun(SceneType.Laundry)
{
    [Fact]
    public void Nobody_walks_into_a_wall_of_the_laundry()
    {
        Enter();
        var body = GameManager.Instance.playerMovement.agent;
        body.PlaceAt(new(1.5f, 0, LaundryPlan.HallBack - 1));
        // Unhindered, this would end 2 beyond HallBack. The body has to stop between 0.7 and one
        // wall's thickness short of it.
        body.Move(Vector3.UnitZ * 3);
        Assert.InRange(body.Position.Z, LaundryPlan.HallBack - 0.7f, LaundryPlan.HallBack - WallModels.Thickness);
        body.PlaceAt(new(LaundryPlan.Right - 1, 0, 3));
        body.Move(Vector3.UnitX * 3);
        Assert.InRange(body.Position.X, LaundryPlan.Right - 0.7f, LaundryPlan.Right - WallModels.Thickness);
    }

    [Theory, InlineData(1920, 1080), InlineData(720, 1280)]
    public void The_camera_shows_the_laundry_and_never_loses_the_player(int width, int height)
    {
        Enter();
        Screen.Resize(width, height);
        var body = GameManager.Instance.playerMovement;
        foreach (var corner in new Vector3[] { new(-8, 0, -7.5f), new(10, 0, -7.5f), new(-6, 0, 7.5f), new(9, 0, 7.5f) })
        {
            body.agent.PlaceAt(corner);
            World.Run(0.5f); // the camera follows
            var seen = CameraRig.WorldToScreen(body.Position + Vector3.UnitY);
            Assert.InRange(seen.X, 0, width);
            Assert.InRange(seen.Y, 0, height);
            var camera = ViewPoint.Current.Position;
            Assert.True(camera.Z >= -24.2f); // the street with its cars, and no more
            // In a wide window the camera keeps its place sideways, whichever corner he stands in.
            if (width > height) Assert.Equal(0.6f, camera.X, 0.01f);
        }
    }

    [Fact]
    public void No_button_hides_another_in_a_narrow_window()
    {
        Start();
        Screen.Resize(720, 1280);
        var bot = ScreenScripts.ShowAllButtons();
        PlayUntil(bot, () => bot.HasSetOut, 30);
        Play(bot, 2); // by then all have slid in
        var buttons = MenuManager.Instance.gamePanel.Object.FindAllInChildren<UiButton>()
            .ConvertAll(button => (button.Name, Low: Corner(button.Rect, 0), High: Corner(button.Rect, 1)));
        // Two rectangles collide only if they overlap on both axes. Edges that merely touch pass:
        // 0 to 100 and 100 to 200 do not count.
        Assert.Empty(
            from one in buttons
            from other in buttons
            where one != other && one.Low.X < other.High.X && other.Low.X < one.High.X && one.Low.Y < other.High.Y && other.Low.Y < one.High.Y
            select $"{one.Name} and {other.Name}");

        // A share of 0 gives the lower left corner and 1 the upper right: with size 100 and pivot
        // 0.5 these lie at -50 and 50.
        static Vector3 Corner(UiRect rect, float share) => rect.Object.ToWorld(new(rect.Size * (new Vector2(share) - rect.Pivot), 0));
    }
}
