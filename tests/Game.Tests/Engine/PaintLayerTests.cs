/*
 * Tests a paint layer that gives each spot one of several looks and reports what share of the area
 * each look covers. Tests choose a BrushLook, paint with Stroke, Stamp or Fill, and compare the
 * shares. The carpet is 4 by 2.6 with its middle at the origin, so its edges lie at 2 and 1.3.
 */
namespace Quenvar.Tests;

public class PaintLayerTests
{
    /// <summary>
    /// Numbers of the looks. A new layer is covered with look 0.
    /// </summary>
    const int Dirty = 0, Foamed = 1, Clean = 2, Wet = 3;

    readonly PaintLayer _carpet = new(4, 2.6f);

    [Fact]
    public void A_dirty_carpet_can_be_foamed_to_its_corners()
    {
        Assert.Equal((1, 0), (_carpet.GetCoveredShare(Dirty), _carpet.GetCoveredShare(Foamed)));
        PaintLaneByLane(Foamed);
        Assert.Equal((0, 1), (_carpet.GetCoveredShare(Dirty), _carpet.GetCoveredShare(Foamed)));
    }

    [Fact]
    public void Whoever_rinses_half_a_carpet_leaves_foam_on_the_other_half()
    {
        PaintLaneByLane(Foamed);
        _carpet.BrushLook = Wet;
        // Covers x = -2 to 0, exactly half the carpet, and more than its depth. Without a soft
        // edge the shares come out exact.
        _carpet.Stamp(new(-1, 0), new(2, 5), softness: 0);
        Assert.Equal((0.5f, 0.5f), (_carpet.GetCoveredShare(Foamed), _carpet.GetCoveredShare(Wet)));
    }

    [Fact]
    public void A_wet_carpet_dries_as_a_whole()
    {
        PaintLaneByLane(Wet);
        for (int i = 0; i < 10; i++) _carpet.ChangeLook(Wet, Clean, 0.1f);
        Assert.Equal((0, 1), (_carpet.GetCoveredShare(Wet), _carpet.GetCoveredShare(Clean)));
    }

    [Fact]
    public void The_next_carpet_is_dirty_all_over()
    {
        PaintLaneByLane(Foamed);
        _carpet.BrushLook = Dirty;
        _carpet.Fill();
        Assert.Equal(1, _carpet.GetCoveredShare(Dirty));
    }

    /// <summary>
    /// The last value is the area to expect. A round brush covers pi * r * r, and a line adds its
    /// length times 2 * r, which is 1 here. The stamp centred on a corner leaves only a quarter of
    /// its 2 * 1 on the carpet.
    /// </summary>
    public static TheoryData<string, Action<PaintLayer>, float> Brushes => new()
    {
        { "round", layer => layer.Stroke(new(0.3f, 0.1f), new(0.3f, 0.1f), 0.8f, softness: 0), MathF.PI * 0.64f },
        { "along a line", layer => layer.Stroke(new(-1, -0.3f), new(1, 0.4f), 0.5f, softness: 0), MathF.PI * 0.25f + new Vector2(2, 0.7f).Length() },
        { "turned", layer => layer.Stamp(new(0.2f, 0), new(2, 0.6f), 0.7f, softness: 0), 1.2f },
        { "over the edge", layer => layer.Stamp(new(2, 1.3f), new(2, 1), softness: 0), 0.5f },
        { "beside it", layer => layer.Stroke(new(5, 0), new(5, 9), 0.5f), 0 },
    };

    [Theory, MemberData(nameof(Brushes))]
    public void Brushes_cover_their_area(string name, Action<PaintLayer> brush, float area)
    {
        _carpet.BrushLook = Foamed;
        brush(_carpet);
        Assert.True(MathF.Abs(_carpet.GetCoveredShare(Foamed) * 4 * 2.6f - area) < 0.04f, $"{name}: {_carpet.GetCoveredShare(Foamed) * 4 * 2.6f}");
    }

    [Fact]
    public void Only_paint_within_the_outline_counts()
    {
        var rug = new PaintLayer(2, 2, place => place.Length() < 1) { BrushLook = Foamed };
        // The brush is slightly larger than the round rug. A share of 1 shows that the corners of
        // the 2 by 2 square aren't counted.
        rug.Stroke(default, default, 1.02f, softness: 0);
        Assert.Equal(1, rug.GetCoveredShare(Foamed));
    }

    /// <summary>What is painted has to reach the screen, and nothing else should.</summary>
    [Fact]
    public void A_paint_layer_tells_which_rows_have_changed()
    {
        Assert.Equal(.._carpet.Rows, _carpet.TakeChanges());
        _carpet.Stroke(new(0, -1), new(0, -1), 0.2f);
        _carpet.Stroke(new(0, 0), new(0, 0), 0.2f);
        var (first, count) = _carpet.TakeChanges().GetOffsetAndLength(_carpet.Rows);
        // The strokes reach from 0.1 to 1.5 behind the edge at -1.3, at about 20 rows a unit. They
        // are reported as one range, with the untouched rows between them, and taking it clears
        // it.
        Assert.InRange(first, 1, 2);
        Assert.InRange(first + count, 30, 31);
        Assert.Equal(0, _carpet.TakeChanges().GetOffsetAndLength(_carpet.Rows).Length);
    }

    void PaintLaneByLane(int look)
    {
        _carpet.BrushLook = look;
        // Lanes 0.5 apart with a radius of 0.6 overlap, and the outer ones reach past the edge at
        // 1.3, so soft brush edges leave nothing uncovered.
        for (float lane = -1; lane <= 1; lane += 0.5f) _carpet.Stroke(new(-2, lane), new(2, lane), 0.6f);
    }
}
