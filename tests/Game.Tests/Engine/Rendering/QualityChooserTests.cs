/*
 * Drives a QualityChooser by hand: PassTime moves its clock until IsMeasuring turns true, then
 * AddFrameTime feeds it frame times until it has enough and settles on a quality. The frame times
 * are made up, so no result depends on the speed of the machine. A quality that fits makes it wait
 * far longer before it measures again.
 */
namespace Quenvar.Tests;

public sealed class QualityChooserTests
{
    public static TheoryData<RenderQuality, float, RenderQuality> Measurements => new()
    {
        { RenderQuality.Low, 0.016f, RenderQuality.Low },
        { RenderQuality.Low, 0.008f, RenderQuality.Normal },
        { RenderQuality.Normal, 0.03f, RenderQuality.Low },
        { RenderQuality.Normal, 0.006f, RenderQuality.Fine },
        { RenderQuality.Fine, 0.012f, RenderQuality.Fine },
        { RenderQuality.Fine, 0.002f, RenderQuality.High },
        { RenderQuality.High, 0.025f, RenderQuality.Fine },
    };

    /// <summary>Between slow and fast frames there is a gap, or the choice would swing.</summary>
    [Theory, MemberData(nameof(Measurements))]
    public void The_quality_follows_how_fast_frames_are(RenderQuality before, float frameSeconds, RenderQuality after)
    {
        // The test fixes neither the wait nor the number of frames, so both loops ask the chooser
        // when to stop.
        var chooser = new QualityChooser(before);
        while (!chooser.IsMeasuring) chooser.PassTime(1);
        while (chooser.IsMeasuring) chooser.AddFrameTime(frameSeconds);
        Assert.Equal(after, chooser.Quality);
    }

    /// <summary>Measuring waits for each picture, which costs speed.</summary>
    [Fact]
    public void A_quality_that_fits_is_left_alone_for_three_minutes()
    {
        var chooser = new QualityChooser(RenderQuality.Fine);
        chooser.PassTime(10);
        while (chooser.IsMeasuring) chooser.AddFrameTime(0.012f);
        // 175 seconds are just under three minutes and 175 + 6 = 181 just over.
        chooser.PassTime(175);
        Assert.False(chooser.IsMeasuring);
        chooser.PassTime(6);
        Assert.True(chooser.IsMeasuring);
    }

    [Fact]
    public void Nothing_is_measured_while_all_is_drawn_for_the_first_time()
    {
        var chooser = new QualityChooser(RenderQuality.Normal);
        // One second less than the 10 after which a new chooser is measuring.
        chooser.PassTime(9);
        Assert.False(chooser.IsMeasuring);
    }
}
