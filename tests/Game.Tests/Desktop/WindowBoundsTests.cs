using Quenvar.Desktop;

namespace Quenvar.Tests;

public sealed class WindowBoundsTests
{
    /// <summary>A window of 400 x 300 that is opened again on a monitor of 1920 x 1080, maybe after another one was unplugged.</summary>
    [Theory]
    [InlineData(0, 0, true)]
    [InlineData(-399, -299, true)]
    [InlineData(1919, 1079, true)]
    [InlineData(-400, 0, false)]
    [InlineData(0, -300, false)]
    [InlineData(1920, 0, false)]
    [InlineData(0, 1080, false)]
    public void A_window_opens_where_it_was_only_if_it_can_be_seen_there(int x, int y, bool isSeen)
    {
        foreach (int left in new[] { 0, -1920, 1280 })
            Assert.Equal(isSeen, new WindowBounds(left + x, y, 400, 300).IsSeenOn(new(left, 0, 1920, 1080)));
    }
}
