/*
 * Walks figures through a world without a screen, frame by frame, to check that a foot on the
 * ground stays in its place and that posing makes no garbage.
 */
namespace Quenvar.Tests;

public class FigureTests
{
    [Theory]
    [InlineData(0.8f)]
    [InlineData(2.5f)]
    [InlineData(6)]
    public void Feet_on_the_ground_do_not_slide_while_their_owner_walks(float speed)
    {
        using var world = new HeadlessWorld();
        var walker = Scenes.Create("Walker");
        var figure = Figure.BuildBelow(walker, Townspeople.MainCharacter);
        Vector3? planted = null;
        int steps = 0;
        for (int frame = 0; frame < 240; frame++)
        {
            // One sixtieth of the speed for each frame: 6 gives 0.1.
            walker.Position += new Vector3(0, 0, speed / 60);
            world.Step();
            var foot = figure.PlaceOf(Bone.RightFoot).Translation;
            float share = figure.Motion.CycleShare / figure.Motion.Gait.ContactShare;
            // Skips the first 60 frames, in which the walk settles, and all but the middle of each
            // contact. Forgetting the place here lets each step be measured against its own
            // foothold.
            if (frame < 60 || share is < 0.25f or > 0.55f)
            {
                planted = null;
                continue;
            }
            Assert.Equal(Skeleton.AnkleHeight, foot.Y, 0.015f);
            if (planted is null) steps++;
            planted ??= foot;
            Assert.Equal(planted.Value.Z, foot.Z, 0.02f);
        }
        // Without a count, a foot that never got as far as the checks would pass.
        Assert.True(steps >= 3);
    }

    [Fact]
    public void Posing_a_figure_allocates_nothing()
    {
        using var world = new HeadlessWorld();
        var walker = Scenes.Create("Walker");
        var figure = Figure.BuildBelow(walker, Townspeople.MakeCustomer(1));
        figure.ClipPlayer.Set("IsCarrying", value: true);
        void Walk()
        {
            walker.Position += new Vector3(0, 0, 0.05f);
            world.Step();
            figure.PlaceOf(Bone.Head);
        }
        // A first round gets allocations that happen only once out of the way before counting
        // begins.
        for (int i = 0; i < 60; i++) Walk();
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 60; i++) Walk();
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }
}
