/*
 * Drops a strip of two pages, resting at 0 and -1000, at a given place and checks where
 * SelectTarget brings it to rest.
 */
namespace Quenvar.Tests;

public class ScrollSnapperTests
{
    [Theory]
    [InlineData(-300, -1000)]
    [InlineData(-200, 0)]
    [InlineData(0, 0)]
    public void A_strip_glides_to_the_next_page_after_a_third_of_the_way(float droppedAt, float restsAt)
    {
        using var world = new HeadlessWorld();
        var part = Scenes.Create("Window");
        var strip = Elements.AddHolder(part);
        SceneObject Mark() => Scenes.Create("Mark", part);
        var snapper = part.Add<ScrollSnapper>(it =>
        {
            it.container = strip;
            it.snapContainers = [new(0, Mark(), 0), new(-1000, Mark(), 1)];
            it.leftArrow = Mark();
            it.rightArrow = Mark();
        });
        // The cases set the turning point between 200 and 300 units: -200 slides back, -300 goes
        // on.
        strip.Object.LocalPosition = new(droppedAt, 0, 0);
        snapper.SelectTarget();
        world.Run(2); // until it rests
        Assert.InRange(strip.Object.LocalPosition.X, restsAt - 2, restsAt + 2);
    }
}
