namespace Quenvar.Tests;

public sealed class MarkupTests
{
    [Theory]
    [InlineData("<size=900>Bob</size>", "Bob")]
    [InlineData("<<b>b>Bob", "Bob")]
    [InlineData("1 < 2 <3", "1 < 2 <3")]
    [InlineData("Bob<", "Bob<")]
    public void Strangers_set_no_tags(string text, string shown) => Assert.Equal(shown, Markup.Remove(text));

    [Fact(Timeout = 10_000)]
    public async Task Megabytes_of_tags_hold_nobody_up() =>
        Assert.Equal("Bob", await Task.Run(() => Markup.Remove(string.Concat(Enumerable.Repeat("<b>", 1 << 20)) + "Bob")));
}
