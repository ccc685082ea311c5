/*
 * Checks the measuring, wrapping, shrinking and tag handling of text layouts. Most tests compare
 * sizes with the limits given in the options; the tag tests turn the placed glyphs into a short
 * string through Describe, so that one line of data shows letters, sizes, colours, pictures and
 * line breaks.
 */
namespace Quenvar.Tests;

public sealed class TextLayoutTests
{
    const string LongText = "All machines run twice as fast for five minutes";

    static readonly TextLayoutOptions Narrow = new(40) { Width = 300, Wraps = true };

    /// <summary>
    /// The sprite tag picks from this shared list by index: 0 is the diamond, and 99 finds nothing.
    /// </summary>
    public TextLayoutTests() => Pictures.Inline = [Pictures.Named("diamond")];

    [Fact]
    public void Widths_are_those_of_the_font_and_not_rounded_to_pixels()
    {
        using var font = Glyphs.FontOf(48);
        Assert.Equal(font.MeasureText("Fold $250"), TextLayouts.MeasureWidth("Fold $250", 48), 0.05f);
        // Ten times the size must give ten times the width, which advances rounded to whole pixels
        // would spoil.
        Assert.Equal(TextLayouts.MeasureWidth("Fold $250", 480), 10 * TextLayouts.MeasureWidth("Fold $250", 48), 0.01f);
    }

    [Fact]
    public void A_long_text_is_broken_into_lines_that_fit()
    {
        var wrapped = TextLayouts.Of(LongText, Narrow);
        Assert.InRange(wrapped.LineCount, 3, 5);
        Assert.InRange(wrapped.Size.X, 150, 300);
    }

    [Fact]
    public void A_long_text_in_a_low_box_shrinks_until_it_fits()
    {
        var shrunk = TextLayouts.Of(LongText, Narrow with { Height = 80, MinSize = 10 });
        Assert.InRange(shrunk.TypeSize, 15, 39);
        Assert.InRange(shrunk.Size.X, 0, 300.1f);
        Assert.InRange(shrunk.Size.Y, 0, 80.1f);
    }

    [Fact]
    public void A_long_line_that_may_not_break_shrinks_to_its_width()
    {
        var single = TextLayouts.Of(LongText, Narrow with { Wraps = false, MinSize = 5 });
        // Only shrinking is left when wrapping is off, and it goes no further than needed: the
        // line fills the width of 300.
        Assert.Equal((1, 300f), (single.LineCount, MathF.Round(single.Size.X)));
    }

    /// <summary>
    /// Spaces place no glyph, so they are missing from the expected strings. An unclosed tag holds
    /// to the end, and an unknown colour leaves the current one in force.
    /// </summary>
    [Theory]
    [InlineData("<b>AB</b>", "AB@10")]
    [InlineData("A<size=20>B</size>C", "A@10 B@20 C@10")]
    [InlineData("A<size=150%>B", "A@10 B@15")]
    [InlineData("<color=#FF0000>A</color>B", "A@10#FF0000 B@10")]
    [InlineData("<color=red>A<color=nonsense>B", "AB@10#F0475F")]
    [InlineData("<#0000FF>A</color>B <#!", "A@10#0000FF B<#!@10")]
    [InlineData("A<br>B", "A@10 /B@10")]
    [InlineData("A<sprite index=0>B", "A@10 [diamond] B@10")]
    [InlineData("A<sprite index=99>B", "AB@10")]
    [InlineData("<wobble speed=3>A</wobble>", "A@10")]
    [InlineData("1 < 2 <3", "1<2<3@10")]
    public void Tags_change_what_follows_and_unknown_ones_vanish(string text, string expected) => Assert.Equal(expected, Describe(text));

    [Theory]
    [InlineData("A", 0)]
    [InlineData("<align=center>A", 50)]
    [InlineData("<align=\"right\">A", 100)]
    [InlineData("<pos=25%>A", 25)]
    [InlineData("<pos=30>A", 30)]
    public void Tags_move_the_text_along_its_line(string text, float share)
    {
        // Alignment shares out what the letter leaves free of the 100 units, whereas pos counts
        // from the line's start over the full width.
        float spare = text.Contains("pos") ? 100 : 100 - TextLayouts.MeasureWidth("A", 10);
        Assert.Equal(spare * share / 100, TextLayouts.Of(text, new TextLayoutOptions(10) { Width = 100 }).Glyphs[0].X, 0.01f);
    }

    /// <summary>Characters in groups of equal size and colour; a slash begins each further line.</summary>
    static string Describe(string text)
    {
        string result = "", last = "";
        // NaN stands for "no glyph yet", so the first one never counts as a new line.
        float line = float.NaN;
        foreach (var placed in TextLayouts.Of(text, new TextLayoutOptions(10)).Glyphs)
        {
            string look = placed.Picture is { } picture
                ? $"[{picture.Name}]"
                : $"@{placed.Size:0.#}" + (placed.Colour is { } c ? $"#{c.R:X2}{c.G:X2}{c.B:X2}" : "");
            bool isNewLine = !float.IsNaN(line) && placed.Y != line;
            if (look != last || isNewLine)
                result += (last.StartsWith('@') ? last : "") + (result == "" ? "" : " ")
                    + (isNewLine ? "/" : "") + (placed.Picture is null ? "" : look);
            if (placed.Glyph is { } glyph) result += glyph.Character;
            (last, line) = (look, placed.Y);
        }
        return result + (last.StartsWith('@') ? last : "");
    }
}
