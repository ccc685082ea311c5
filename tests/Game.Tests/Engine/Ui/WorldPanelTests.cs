/*
 * Checks that a panel standing in the world reads the right way round, takes the pointer only when
 * told to, and turns to the camera. The constructor makes the sign; AddAtRight puts an element on
 * its right edge, whose place in the world shows which way the sign faces.
 */
namespace Quenvar.Tests;

/// <summary>A sign of two metres in the world. From +z, looking back along -z, its reader's right is -x.</summary>
public sealed class WorldPanelTests : WorldWithCanvas
{
    readonly WorldPanel _panel;

    public WorldPanelTests() => _panel = Scenes.Create("Sign").Add<WorldPanel>(p =>
    {
        p.Size = new(200);
        p.UnitLength = 0.01f;
    });

    [Fact]
    public void A_panel_in_the_world_reads_from_its_front() => Assert.Equal(-1, AddAtRight().Position.X, 0.001f);

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_panel_in_the_world_catches_presses_only_if_it_is_meant_to(bool takesPointer)
    {
        var right = AddAtRight();
        right.Object.Add<UiImage>();
        Scenes.Create("Camera").Add<CameraRig>();
        var shot = Scenes.Create("Shot").Add<CameraShot>();
        (shot.Position, shot.Object.EulerAngles) = (new(0, 0, 10), new(0, 180, 0));
        World.Step(2);
        World.HoldPointer(WithoutDepth(CameraRig.WorldToScreen(right.Position)));
        World.Step();
        _panel.TakesPointer = takesPointer;
        Assert.Equal(takesPointer, Ui.IsPointerOver());
    }

    [Fact]
    public void A_sign_that_turns_to_the_camera_shows_its_front_from_above()
    {
        _panel.IsBillboard = true;
        var across = Vector3.TransformNormal(Vector3.UnitX, _panel.Matrix);
        var front = Vector3.TransformNormal(-Vector3.UnitZ, _panel.Matrix);
        Assert.True(across.X > 0 && front.Y > 0 && front.Z < 0, $"Its right is {across}, its front {front}");
    }

    UiRect AddAtRight()
    {
        var right = AddRect("Right", _panel.Content, new(10));
        right.AnchoredPosition = new(100, 0);
        return right;
    }
}
