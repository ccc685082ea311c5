using System.Diagnostics;

namespace Quenvar.Playthrough;

/// <summary>
/// Kills the game again and again, at any moment and while it goes from scene to scene, starts it on the same folder,
/// and compares what the player owned with what he still has.
/// </summary>
sealed class KillRun(Options options)
{
    public const string Name = "kills", Description = "the game killed and started again, for so many real minutes, and what the player loses by it";

    const int MaxStartMilliseconds = 3000, MaxLifeMilliseconds = 3000, MaxLeavingMilliseconds = 400, MaxRunMilliseconds = 30_000;

    /// <summary>How the system reports a program that was killed; it may also have ended by itself.</summary>
    static readonly int KilledExitCode = OperatingSystem.IsWindows() ? -1 : 137;

    /// <summary>Game time that saves may wait, and some more for the disk.</summary>
    const double MaxSecondsLost = 10;

    readonly Random _random = new(options.Seed);
    readonly double[] _maxSecondsLost = new double[Belongings.GroupNames.Length];
    List<Belongings> _lastLife = [];
    int _kills, _killsAtDoors, _faults;

    public int Play()
    {
        string home = Directory.CreateTempSubdirectory("quenvar-").FullName;
        for (var clock = Stopwatch.StartNew(); clock.Elapsed.TotalMinutes < (options.Minutes ?? 1);) LiveAndDie(home);
        if (_faults == 0) Directory.Delete(home, true);
        else Console.WriteLine($"home\t{home}");
        Console.WriteLine($"kills\t{_kills}\nkills_at_doors\t{_killsAtDoors}\nfaults\t{_faults}");
        for (int i = 0; i < _maxSecondsLost.Length; i++)
            Console.WriteLine($"most_seconds_lost_{Belongings.GroupNames[i]}\t{_maxSecondsLost[i]:0.0}");
        return _faults == 0 ? 0 : 1;
    }

    void LiveAndDie(string home)
    {
        bool diesAtStart = _random.Next(6) == 0, diesAtDoor = !diesAtStart && _random.Next(3) == 0;
        var start = new ProcessStartInfo("dotnet", ["exec", typeof(KillRun).Assembly.Location, Name, "--home", home, "--seed", $"{++_kills}"])
            { RedirectStandardOutput = true };
        using var process = Process.Start(start)!;
        using var deathTimer = new Timer(
            _ => process.Kill(), null, diesAtStart ? _random.Next(MaxStartMilliseconds) : MaxRunMilliseconds, Timeout.Infinite);
        var belongingsSeen = new List<Belongings>();
        while (process.StandardOutput.ReadLine() is { } line)
        {
            if (line.StartsWith(KilledGame.TroublePrefix, StringComparison.Ordinal)) PrintFault(line);
            else if (diesAtDoor && line.StartsWith(KilledGame.LeavingPrefix, StringComparison.Ordinal))
            {
                diesAtDoor = false;
                _killsAtDoors++;
                deathTimer.Change(_random.Next(MaxLeavingMilliseconds), Timeout.Infinite);
            }
            else if (Belongings.Read(line) is { } now)
            {
                if (belongingsSeen.Count == 0)
                {
                    if (_lastLife.Count > 0) Compare(now);
                    if (!diesAtStart && !diesAtDoor) deathTimer.Change(_random.Next(MaxLifeMilliseconds), Timeout.Infinite);
                }
                belongingsSeen.Add(now);
            }
        }
        process.WaitForExit();
        if (process.ExitCode != KilledExitCode) PrintFault($"It ended by itself with {process.ExitCode}.");
        if (belongingsSeen.Count > 0) _lastLife = belongingsSeen;
    }

    /// <summary>
    /// What is found must have been so once, not long before the end, and all at the same moment: a present that counts as taken is there.
    /// </summary>
    void Compare(Belongings found)
    {
        for (int i = 0; i < _maxSecondsLost.Length; i++)
        {
            int last = _lastLife.FindLastIndex(then => then.Groups[i] == found.Groups[i]);
            double lost = last == _lastLife.Count - 1 ? 0 : _lastLife[^1].Time - _lastLife[last + 1].Time;
            _maxSecondsLost[i] = Math.Max(_maxSecondsLost[i], lost);
            if (last < 0) PrintFault($"{Belongings.GroupNames[i]} never was {found.Groups[i]}, at last it was {_lastLife[^1].Groups[i]}");
            else if (lost > MaxSecondsLost)
                PrintFault($"{Belongings.GroupNames[i]} {lost:0.0} s old: {found.Groups[i]}, at last it was {_lastLife[^1].Groups[i]}");
        }
        if (!_lastLife.Exists(then => then.Groups.SequenceEqual(found.Groups)))
            PrintFault($"half a moment:\n{found}\n{string.Join('\n', _lastLife.TakeLast(12))}");
    }

    void PrintFault(string fault)
    {
        _faults++;
        Console.WriteLine($"kill {_kills}\t{fault}");
    }
}
