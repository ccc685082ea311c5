namespace Quenvar.Tests;

public sealed class QualityChooserTests
{
    [Fact]
    public void The_quality_follows_how_fast_frames_are_in_play_and_not_at_the_start()
    {
        var chooser = new QualityChooser(RenderQuality.Normal);
        Assert.False(chooser.IsMeasuring);
        Assert.Equal(RenderQuality.Low, Play(0.03f));
        Assert.Equal(RenderQuality.Low, Play(0.016f)); // normal pictures would be too slow again
        Assert.Equal(RenderQuality.Normal, Play(0.008f));
        Assert.Equal(RenderQuality.Fine, Play(0.006f));
        Assert.Equal(RenderQuality.Fine, Play(0.012f));
        Assert.Equal(RenderQuality.High, Play(0.002f));
        Assert.Equal(RenderQuality.Fine, Play(0.025f));

        RenderQuality Play(float frame)
        {
            while (!chooser.IsMeasuring) chooser.PassTime(1);
            while (chooser.IsMeasuring) chooser.AddFrameTime(frame);
            return chooser.Quality;
        }
    }
}
