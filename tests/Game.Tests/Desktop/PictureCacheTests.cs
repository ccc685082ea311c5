using Quenvar.Desktop;

namespace Quenvar.Tests;

/// <summary>Pictures that were photographed at an earlier start.</summary>
public sealed class PictureCacheTests : WorldWithSaves
{
    const int PatienceMilliseconds = 20_000;

    readonly string _folder = Path.Combine(Folders.Cache, "pictures");

    [Fact]
    public void The_next_start_finds_each_picture_as_it_was()
    {
        var cache = new PictureCache(_folder);
        cache.Keep("shirt", Fill(1));
        cache.Keep("shoe", Fill(2));
        WaitForNextStartToFind("shoe");
        var next = new PictureCache(_folder);
        Assert.All([("shirt", 1), ("shoe", 2)], kept => Assert.Equal(Fill((byte)kept.Item2).Colours, next.Find(kept.Item1)!.Colours));
        Assert.Null(next.Find("hat"));
    }

    [Fact]
    public void A_file_that_was_cut_off_is_given_up_for_a_new_one()
    {
        new PictureCache(_folder).Keep("shirt", Fill(1));
        WaitForNextStartToFind("shirt");
        string file = Assert.Single(Directory.GetFiles(_folder));
        File.WriteAllBytes(file, File.ReadAllBytes(file)[..^3]);
        var next = new PictureCache(_folder);
        Assert.Null(next.Find("shirt"));
        next.Keep("shirt", Fill(2));
        WaitForNextStartToFind("shirt");
    }

    static PictureCell Fill(byte value)
    {
        var (colours, distances) = (new byte[PictureCell.ColourBytes], new byte[PictureCell.DistanceBytes]);
        Array.Fill(colours, value);
        return new(colours, distances);
    }

    /// <summary>They are written beside the frames.</summary>
    void WaitForNextStartToFind(string name) =>
        Assert.True(SpinWait.SpinUntil(() => new PictureCache(_folder).Find(name) is not null, PatienceMilliseconds), $"{name} was not kept");
}
