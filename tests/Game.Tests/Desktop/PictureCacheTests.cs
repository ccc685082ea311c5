/*
 * Keeps pictures on disk and looks for them again through a second PictureCache on the same
 * folder, which plays the next start of the game. Keep waits for the writing to end, so that the
 * second cache can find the file. Fill gives each picture a colour byte of its own, by which the
 * tests tell one from another.
 */
using Quenvar.Desktop;

namespace Quenvar.Tests;

/// <summary>Pictures that were photographed at an earlier start.</summary>
public sealed class PictureCacheTests : WorldWithSaves
{
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(20);

    static string Pictures => Path.Combine(Folders.Cache, "pictures");

    [Fact]
    public void The_next_start_finds_each_picture_as_it_was()
    {
        var cache = new PictureCache(Pictures);
        Keep(cache, "shirt", 1);
        Keep(cache, "shoe", 2);
        var next = new PictureCache(Pictures);
        Assert.Equal(Fill(1).Colours, next.Find("shirt")!.Colours);
        Assert.Equal(Fill(2).Colours, next.Find("shoe")!.Colours);
        Assert.Null(next.Find("hat"));
    }

    [Fact]
    public void A_file_that_was_cut_off_is_given_up_for_a_new_one()
    {
        Keep(new(Pictures), "shirt", 1);
        string file = Assert.Single(Directory.GetFiles(Pictures));
        // Drops the last three bytes, as if the game had ended while writing.
        File.WriteAllBytes(file, File.ReadAllBytes(file)[..^3]);
        var next = new PictureCache(Pictures);
        // A damaged file counts as no picture, and the same cache must then be able to keep a new
        // one under that name.
        Assert.Null(next.Find("shirt"));
        Keep(next, "shirt", 2);
        Assert.Equal(Fill(2).Colours, new PictureCache(Pictures).Find("shirt")!.Colours);
    }

    static void Keep(PictureCache cache, string name, byte value) => Assert.True(cache.Keep(name, Fill(value)).Wait(Patience));

    static PictureCell Fill(byte value)
    {
        var (colours, distances) = (new byte[PictureCell.ColourBytes], new byte[PictureCell.DistanceBytes]);
        Array.Fill(colours, value);
        return new(colours, distances);
    }
}
