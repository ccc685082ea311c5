using Quenvar.Desktop;

namespace Quenvar.Tests;

public class PressQueueTests
{
    /// <summary>One digit for each frame: whether the key is down, how often it was pressed since the last one, whether the game sees it.</summary>
    [Theory]
    [InlineData("0110", "0100", "0110")]
    [InlineData("0110", "0010", "0110")] // counted a frame late, as the mouse is
    [InlineData("0000", "0100", "0100")] // over before anybody looked
    [InlineData("00000", "02000", "01010")]
    [InlineData("11110", "10100", "11010")] // let go and pressed again
    public void Every_press_is_seen_once(string down, string pressed, string seen)
    {
        var presses = new PressQueue();
        Assert.Equal(seen, string.Concat(down.Zip(pressed, (isDown, count) => presses.Play(isDown == '1', count - '0') ? '1' : '0')));
    }
}
