/*
 * Checks what a text field takes from the keyboard, how its caret moves and whom it tells. A field
 * listens only while it is selected, so the tests click it before they write, and leave it by a
 * click elsewhere or by Escape. Write passes text on and steps the world, so that it arrives
 * before the next action.
 */
namespace Quenvar.Tests;

/// <summary>A field for six characters in which somebody writes.</summary>
public sealed class UiTextFieldTests : WorldWithCanvas
{
    readonly List<string> _heard = [];
    readonly UiTextField _field;

    public UiTextFieldTests()
    {
        _field = AddControl<UiTextField>(new(300, 100));
        _field.MaxCharacters = 6;
        _field.ShownText = AddRect("Written", _field.Object, new(300, 100)).Object.Add<UiText>();
    }

    [Fact]
    public void A_field_hears_only_what_is_written_while_it_is_selected()
    {
        Write("before");
        Click(Middle);
        Write("mine");
        Click(Corner);
        Write("after");
        Assert.Equal("mine", _field.Text);
    }

    /// <summary>
    /// Places are counted in chars, of which the emoji needs two. After abcde only one is free, so
    /// it is left out whole rather than cut in half. A tab is not taken at all.
    /// </summary>
    [Theory]
    [InlineData("abcdefgh", "abcdef")]
    [InlineData("abcde😀", "abcde")]
    [InlineData("a\tb", "ab")]
    public void A_field_takes_as_many_whole_characters_as_fit(string written, string taken)
    {
        Click(Middle);
        Write(written);
        Assert.Equal(taken, _field.Text);
    }

    [Fact]
    public void Whatever_looks_like_a_tag_is_shown_as_it_was_written()
    {
        Click(Middle);
        Write("a<b>");
        Assert.Equal(4, _field.ShownText!.Layout.Glyphs.Length);
    }

    /// <summary>
    /// The caret starts behind the text. In the first case it goes left past c and b, and Backspace
    /// then removes both chars of the emoji. In the third, Backspace finds nothing before the caret
    /// and does nothing.
    /// </summary>
    [Theory]
    [InlineData("a😀bc", Key.Left, Key.Left, Key.Backspace, "abc")]
    [InlineData("a😀bc", Key.Home, Key.Right, Key.Delete, "abc")]
    [InlineData("abc", Key.Home, Key.Delete, Key.Backspace, "bc")]
    [InlineData("abc", Key.Home, Key.End, Key.Backspace, "ab")]
    [InlineData("abc", Key.Left, Key.Delete, Key.Backspace, "a")]
    public void Keys_move_the_caret_and_delete_beside_it(string written, Key first, Key second, Key third, string left)
    {
        Click(Middle);
        Write(written);
        foreach (var key in new[] { first, second, third }) World.Press(key);
        Assert.Equal(left, _field.Text);
    }

    [Fact]
    public void Text_is_written_where_the_caret_stands()
    {
        Click(Middle);
        Write("ac");
        World.Press(Key.Left);
        Write("b");
        Assert.Equal("abc", _field.Text);
    }

    [Fact]
    public void Whoever_corrects_what_is_written_leaves_the_caret_where_it_was()
    {
        _field.onValueChanged.Add(text => _field.SetQuietly(text.Replace(" ", "")));
        Click(Middle);
        Write("ad");
        World.Press(Key.Left);
        // The field holds "ab d" for a moment, with the caret at 3, until the listener makes it
        // "abd". The caret has to go back to 2, behind the b; left at 3, it would make the next
        // text "abdc".
        Write("b ");
        Write("c");
        Assert.Equal("abcd", _field.Text);
    }

    [Fact]
    public void Keys_that_write_move_nobody_until_the_field_is_left()
    {
        Click(Middle);
        World.Hold(Key.W);
        World.Hold(Key.Space);
        World.Step();
        Assert.Equal((Vector2.Zero, false), (Input.Direction, Input.IsUsingTool));
        World.Press(Key.Escape);
        // W has been held all along and counts as soon as the field is left.
        Assert.Equal(Vector2.UnitY, Input.Direction);
    }

    [Fact]
    public void The_key_that_leaves_a_field_closes_no_window_behind_it()
    {
        Click(Middle);
        // Held rather than pressed, so that the key is still down when Input is asked about it.
        World.Hold(Key.Escape);
        World.Step();
        Assert.Equal((false, false), (_field.IsSelected, Input.IsPressed(Key.Escape)));
    }

    [Fact]
    public void A_field_tells_once_each_when_it_is_entered_and_left()
    {
        _field.onSelect.Add(text => _heard.Add($"in {text}"));
        _field.onDeselect.Add(text => _heard.Add($"out {text}"));
        Click(Middle);
        Write("a");
        // The field is already selected, so this second click must not tell of entering again.
        Click(Middle);
        Click(Corner);
        Assert.Equal(["in ", "out a"], _heard);
    }

    void Write(string text)
    {
        World.Type(text);
        World.Step();
    }
}
