/*
 * Checks that tags vanish from foreign text while loose angle brackets stay, and that huge input
 * is handled in time.
 */
namespace Quenvar.Tests;

public sealed class MarkupTests
{
    /// <summary>
    /// In "&lt;&lt;b&gt;b&gt;Bob", taking out the inner tag leaves a new "&lt;b&gt;", which must go
    /// as well.
    /// </summary>
    [Theory]
    [InlineData("<size=900>Bob</size>", "Bob")]
    [InlineData("<<b>b>Bob", "Bob")]
    [InlineData("1 < 2 <3", "1 < 2 <3")]
    [InlineData("Bob<", "Bob<")]
    public void Tags_are_taken_out_of_texts_that_strangers_wrote(string text, string shown) => Assert.Equal(shown, Markup.RemoveTags(text));

    [Fact(Timeout = 10_000)]
    public async Task Megabytes_of_tags_hold_nobody_up() =>
        Assert.Equal("Bob", await Task.Run(() => Markup.RemoveTags(string.Concat(Enumerable.Repeat("<b>", 1 << 20)) + "Bob")));
}
