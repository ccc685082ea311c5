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
            string word = words[i], value = i + 1 < words.Length ? words[i + 1] : "";
            if (!word.StartsWith('-') && options.ExhibitName is null) options = options with { ExhibitName = word };
            else if (word == "--window") options = options with { IsInWindow = true };
            else if (word == "--play") options = options with { IsInWindow = true, IsPlayedByPerson = true };
            else if (word == "--minutes" && float.TryParse(value, CultureInfo.InvariantCulture, out float minutes) && minutes > 0)
                (options, i) = (options with { Minutes = minutes }, i + 1);
            else if (word == "--every" && float.TryParse(value, CultureInfo.InvariantCulture, out float every) && every > 0)
                (options, i) = (options with { MinutesBetweenFigures = every }, i + 1);
            else if (word == "--seed" && int.TryParse(value, out int seed)) (options, i) = (options with { Seed = seed }, i + 1);
            else if (word == "--worst" && int.TryParse(value, out int worst) && worst > 0)
                (options, i) = (options with { IsInWindow = true, LongestFrameCount = worst }, i + 1);
            else if (word == "--size" && value.Split('x') is [var across, var down]
                && int.TryParse(across, out int width) && int.TryParse(down, out int height))
                (options, i) = (options with { WindowSize = new(0, 0, width, height) }, i + 1);
            else if (word == "--view" && value.Split(',') is [var east, var north]
                && float.TryParse(east, CultureInfo.InvariantCulture, out float x)
                && float.TryParse(north, CultureInfo.InvariantCulture, out float z))
                (options, i) = (options with { CameraPlace = new(x, z) }, i + 1);
            else if (word == "--home" && value.Length > 0) (options, i) = (options with { GameFolder = value }, i + 1);
            else if (word == "--pictures" && value.Length > 0) (options, i) = (options with { PictureFolder = value }, i + 1);
            else if (word == "--sound" && value.Length > 0) (options, i) = (options with { SoundFile = value }, i + 1);
            else
            {
                Console.Error.WriteLine($"What does {word} mean?\n{Usage}");
                return null;
            }
        }
        return options;
    }
}
