namespace Quenvar.Tests;

public sealed class SoundCacheTests
{
    [Fact]
    public void Sounds_are_kept_for_the_next_start_and_made_anew_when_damaged()
    {
        using var world = new HeadlessWorld();
        string folder = Path.Combine(Folders.Cache, "sounds");
        SoundCache.UseFolder(folder);
        int makeCount = 0;
        SoundWave Make()
        {
            makeCount++;
            return new([1, 2, 3]);
        }
        SoundCache.FindOrMake("bell", Make);
        Assert.Equal([1, 2, 3], SoundCache.FindOrMake("bell", Make).Samples);
        Assert.Equal(1, makeCount);

        string file = Assert.Single(Directory.GetFiles(folder));
        File.WriteAllBytes(file, File.ReadAllBytes(file)[..^3]);
        Assert.Equal([1, 2, 3], SoundCache.FindOrMake("bell", Make).Samples);
        Assert.Equal(2, makeCount);
    }
}
