/*
 * Checks how a column places its entries and fits its own height to them. The constructor builds
 * it and notes the places of the second and third entry before a test changes anything. The tests
 * then hide or reorder entries and read the places at once, without stepping the world.
 */
namespace Quenvar.Tests;

/// <summary>A list of three entries below each other, 100 units high each and 10 apart.</summary>
public sealed class UiColumnTests : WorldWithCanvas
{
    readonly UiRect _column;
    readonly UiRect[] _entries;
    readonly float _secondPlace, _thirdPlace;

    public UiColumnTests()
    {
        _column = AddRect("Column", Canvas, new(200, 1000));
        _column.Object.Add<UiColumn>(c =>
        {
            c.Spacing = 10;
            c.Padding = new(5);
            c.Widths = ChildSize.Fill;
        });
        _column.FitsHeight = true;
        _entries = [.. Enumerable.Range(0, 3).Select(i => AddRect($"Entry {i}", _column.Object, new(50, 100)))];
        (_secondPlace, _thirdPlace) = (_entries[1].AnchoredPosition.Y, _entries[2].AnchoredPosition.Y);
    }

    [Fact]
    public void A_column_is_as_high_as_its_entries_and_they_are_as_wide_as_it()
    {
        // The height is 3 * 100 for the entries, 2 * 10 between them and 2 * 5 of padding; the
        // width of an entry is 200 less 2 * 5.
        AssertNear(new(200, 330), _column.Size);
        AssertNear(new(190, 100), _entries[2].Size);
        Assert.Equal(110, _secondPlace - _thirdPlace, 0.01f);
    }

    [Fact]
    public void An_entry_that_is_hidden_leaves_no_gap()
    {
        _entries[1].Object.Active = false;
        Assert.Equal(_secondPlace, _entries[2].AnchoredPosition.Y, 0.01f);
        // Two entries, one gap and the padding: 200 + 10 + 10.
        Assert.Equal(220, _column.Height, 0.01f);
    }

    [Fact]
    public void Entries_that_change_their_order_change_their_places_also_in_a_closed_window()
    {
        _column.Object.Active = false;
        // The middle entry goes last, so the third moves up into the second place.
        _entries[1].Object.SetSiblingIndex(2);
        Assert.Equal(_secondPlace, _entries[2].AnchoredPosition.Y, 0.01f);
        Assert.Equal(_thirdPlace, _entries[1].AnchoredPosition.Y, 0.01f);
    }
}
