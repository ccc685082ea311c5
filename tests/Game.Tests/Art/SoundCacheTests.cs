/*
 * Checks that SoundCache makes a sound only when its folder holds no whole file of it, by counting
 * the calls of Make.
 */
namespace Quenvar.Tests;

public sealed class SoundCacheTests : IDisposable
{
    readonly HeadlessWorld _world = new();
    readonly string _folder = Path.Combine(Folders.Cache, "sounds");
    /// <summary>
    /// Starts at 0 in each test, as xUnit creates the class anew for each.
    /// </summary>
    int _makeCount;

    public SoundCacheTests() => SoundCache.UseFolder(_folder);

    public void Dispose() => _world.Dispose();

    [Fact]
    public void A_sound_is_made_once_and_kept_for_the_next_start()
    {
        for (int start = 0; start < 2; start++) Assert.Equal([1, 2, 3], SoundCache.FindOrMake("bell", Make).Samples);
        Assert.Equal(1, _makeCount);
    }

    [Fact]
    public void A_sound_whose_file_was_cut_off_is_made_anew()
    {
        SoundCache.FindOrMake("bell", Make);
        string file = Assert.Single(Directory.GetFiles(_folder));
        // Drops the last three bytes, as if writing had broken off.
        File.WriteAllBytes(file, File.ReadAllBytes(file)[..^3]);
        Assert.Equal([1, 2, 3], SoundCache.FindOrMake("bell", Make).Samples);
        // One call for the first request and one because the short file was refused.
        Assert.Equal(2, _makeCount);
    }

    SoundWave Make()
    {
        _makeCount++;
        return new([1, 2, 3]);
    }
}
