using System.Globalization;
using Quenvar.Desktop;

namespace Quenvar.Playthrough;

/// <summary>What the command line asks for.</summary>
sealed record Options(string? ExhibitName)
{
    const string Usage =
        "playthrough NAME [--minutes N] [--every N] [--seed N] [--home DIR] [--pictures DIR] [--sound FILE] [--size WIDTHxHEIGHT] " +
        "[--view X,Z] [--window] [--worst N] [--play]";

    /// <summary>If nothing is said, as long as the exhibit wants; in a window, where time is real, for one.</summary>
    public float? Minutes { get; private init; }

    /// <summary>Minutes of game time between two looks at the figures of a long run.</summary>
    public float? MinutesBetweenFigures { get; private init; }
    public int Seed { get; private init; } = 1;

    /// <summary>Where the game is kept, to go on with it later. By itself it goes with the run.</summary>
    public string? GameFolder { get; private init; }
    public string? PictureFolder { get; private init; }

    /// <summary>A WAV file for all that is heard; not in a window, which is heard anyway.</summary>
    public string? SoundFile { get; private init; }
    public bool IsInWindow { get; private init; }

    /// <summary>How many of the longest frames are printed after a run in a window.</summary>
    public int LongestFrameCount { get; private init; }

    /// <summary>A person plays, in a window and until that closes.</summary>
    public bool IsPlayedByPerson { get; private init; }

    /// <summary>Size of the window and its pictures.</summary>
    public WindowBounds WindowSize { get; private init; } = WindowBounds.Phone;

    /// <inheritdoc cref="FixedCamera.Keep"/>
    public Vector2? CameraPlace { get; private init; }

    /// <summary>Null, after a word about why, if the line can't be understood.</summary>
    public static Options? Parse(string[] words)
    {
        var options = new Options(ExhibitName: null);
        for (int i = 0; i < words.Length; i++)
        {
            string word = words[i];
            var next = options.WithFlag(word);
            if (next is null && i + 1 < words.Length) next = options.WithValue(word, words[++i]);
            if (next is null)
            {
                Console.Error.WriteLine($"What does {word} mean?\n{Usage}");
                return null;
            }
            options = next;
        }
        return options;
    }

    /// <summary>Adds what is said by one word: a flag, or the exhibit's name. Null if it is neither.</summary>
    Options? WithFlag(string word) => word switch
    {
        "--window" => this with { IsInWindow = true },
        "--play" => this with { IsInWindow = true, IsPlayedByPerson = true },
        _ when !word.StartsWith('-') && ExhibitName is null => this with { ExhibitName = word },
        _ => null,
    };

    /// <summary>Adds an option that takes a value. Null if there is no such option, or if it can't have that value.</summary>
    Options? WithValue(string name, string value)
    {
        if (value.Length == 0) return null;
        switch (name)
        {
            case "--home": return this with { GameFolder = value };
            case "--pictures": return this with { PictureFolder = value };
            case "--sound": return this with { SoundFile = value };
            case "--minutes" when ReadNumber(value) is > 0 and var minutes: return this with { Minutes = minutes };
            case "--every" when ReadNumber(value) is > 0 and var minutes: return this with { MinutesBetweenFigures = minutes };
            case "--seed" when int.TryParse(value, out int seed): return this with { Seed = seed };
            case "--worst" when int.TryParse(value, out int count) && count > 0: return this with { IsInWindow = true, LongestFrameCount = count };
            case "--size" when value.Split('x') is [var across, var down]
                && int.TryParse(across, out int width) && int.TryParse(down, out int height):
                return this with { WindowSize = new(0, 0, width, height) };
            case "--view" when value.Split(',') is [var east, var north] && ReadNumber(east) is { } x && ReadNumber(north) is { } z:
                return this with { CameraPlace = new(x, z) };
            default: return null;
        }
    }

    static float? ReadNumber(string text) => float.TryParse(text, CultureInfo.InvariantCulture, out float number) ? number : null;
}
