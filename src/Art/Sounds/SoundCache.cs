namespace Quenvar.Art;

/// <summary>
/// Keeps finished sounds as WAV files from one start to the next, as long as no recipe has changed: each build of this project has files of
/// its own. Without a folder everything is made anew.
/// </summary>
public static class SoundCache
{
    /// <summary>Seconds: longer sounds are streamed from their file instead of held in memory.</summary>
    const float MaxHeldSeconds = 10;

    /// <summary>How the names of this build's files end. The same for the same sources, as builds are repeatable.</summary>
    static readonly string Ending = $".{typeof(SoundCache).Module.ModuleVersionId:N}.wav";

    static volatile string? s_folder;

    static SoundCache() => Statics.OnReset(() => s_folder = null);

    /// <summary>Chooses the folder and clears it of what other builds made. A folder that can't be written is no reason to be silent.</summary>
    public static void UseFolder(string folder)
    {
        try
        {
            Directory.CreateDirectory(folder);
            foreach (string file in Directory.EnumerateFiles(folder, "*.wav*"))
                if (!file.EndsWith(Ending, StringComparison.Ordinal)) File.Delete(file);
            s_folder = folder;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Sounds are not kept: {failure.Message}");
        }
    }

    public static SoundWave FindOrMake(string name, Func<SoundWave> make)
    {
        if (s_folder is not { } folder) return make();
        string path = Path.Combine(folder, name + Ending);
        try
        {
            if (File.Exists(path)) return Open(path);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            Log.Warning($"Making {name} anew: {failure.Message}");
        }
        var made = make();
        try
        {
            made.Save(path);
            return Open(path);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{name} is not kept: {failure.Message}");
            return made;
        }
    }

    static SoundWave Open(string path)
    {
        var kept = SoundWave.Open(path);
        return kept.Seconds > MaxHeldSeconds ? kept : new(kept.Samples, kept.Channels, kept.SampleRate);
    }
}
