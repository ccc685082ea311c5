/*
 * Checks where elements stand, in canvas units and in window pixels, when the window, the parent
 * or the canvas changes. Size and AnchoredPosition count in units, while the Position of an
 * element on a canvas is compared with pixels. The tests change something and read the result
 * directly; only the one with the pool steps the world.
 */
namespace Quenvar.Tests;

/// <summary>Where elements stand.</summary>
public sealed class UiRectTests : WorldWithCanvas
{
    /// <summary>
    /// Units per pixel are the larger of 1080 / width and 1920 / height, so that neither side shows
    /// less than the reference size. For 1920 x 1080 that is 1920 / 1080 = 1.78, which gives 3413 x
    /// 1920 units.
    /// </summary>
    [Theory]
    [InlineData(720, 1280, 1080, 1920)]
    [InlineData(1920, 1080, 1920 / 0.5625f, 1920)]
    [InlineData(540, 1920, 1080, 3840)]
    public void Windows_of_any_shape_show_at_least_the_reference_size(int width, int height, float unitsWide, float unitsHigh)
    {
        Screen.Resize(width, height);
        AssertNear(new(unitsWide, unitsHigh), Canvas.Find<UiCanvas>()!.Size);
    }

    [Fact]
    public void What_is_held_at_a_corner_follows_it_when_the_window_changes()
    {
        var button = AddRect("Button", Canvas, new(100, 50));
        button.Anchor = Vector2.One;
        button.Pivot = Vector2.One;
        Screen.Resize(1920, 1080);
        AssertNear(new(1920, 1080), WithoutDepth(button.Position));
    }

    [Fact]
    public void What_fills_the_screen_keeps_its_margins_when_the_window_changes()
    {
        var filling = AddRect("Filling", Canvas, default);
        filling.Fill(left: 10, top: 20);
        Screen.Resize(540, 1920);
        AssertNear(new(1080 - 10, 3840 - 20), filling.Size);
    }

    [Fact]
    public void An_element_can_be_laid_on_one_of_another_canvas()
    {
        var other = Scenes.Create("Other", null, o => o.Add<UiCanvas>()).Object;
        var panel = AddRect("Panel", other, new(400));
        panel.AnchoredPosition = new(100, 200);
        var icon = AddRect("Icon", Canvas, new(50));

        // Both canvases fill the same window, so the same pixel means the same anchored position
        // on either.
        icon.Position = panel.Position;

        AssertNear(new(100, 200), icon.AnchoredPosition);
    }

    [Fact]
    public void An_element_from_the_pool_lies_where_it_is_put_at_each_use()
    {
        var template = new Template<UiRect>("Note", made => made.Add<UiRect>());
        for (int use = 1; use <= 2; use++)
        {
            var note = Pool.Take(template, Canvas);
            // The place differs at each use, so one left over from the first would show in the
            // second.
            note.AnchoredPosition = new(100 * use, 0);
            World.Step();
            AssertNear(new(100 * use, 0), note.AnchoredPosition);
            Pool.Return(note);
            World.Step();
        }
    }

    [Fact]
    public void An_element_that_gets_another_parent_keeps_its_place_and_then_moves_along()
    {
        var panel = AddRect("Panel", Canvas, new(400));
        panel.AnchoredPosition = new(100, 200);
        var icon = AddRect("Icon", Canvas, new(50));

        icon.Object.SetParent(panel.Object);
        // The icon stood at 0, 0, which is -100, -200 as seen from the panel at 100, 200.
        AssertNear(new(-100, -200), icon.AnchoredPosition);
        AssertNear(Middle, WithoutDepth(icon.Position));

        panel.AnchoredPosition = new(100, 260);
        // 720 pixels show 1080 units, so 1.5 units make a pixel.
        AssertNear(Middle + new Vector2(0, 40), WithoutDepth(icon.Position)); // 60 units
    }
}
