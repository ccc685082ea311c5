using System.Diagnostics;

namespace Quenvar.Playthrough;

/// <summary>
/// Kills the game again and again, at any moment and while it goes from scene to scene, starts it on the same folder, and compares what the player
/// owned with what he still has.
/// </summary>
sealed class KillRun(Options options)
{
    public const string Name = "kills", Shows = "the game killed and started again, for so many real minutes, and what the player loses by it";

    const int LongestStart = 3000, LongestLife = 3000, LongestLeaving = 400, LongestWay = 30_000;

    /// <summary>How the system reports a program that was killed; it may also have ended by itself.</summary>
    static readonly int Killed = OperatingSystem.IsWindows() ? -1 : 137;

    /// <summary>Of game time: what saves may wait, and some more for the disk.</summary>
    const double MostSeconds = 10;

    readonly Random _random = new(options.Seed);
    readonly double[] _lost = new double[Belongings.Names.Length];
    List<Belongings> _past = [];
    int _kills, _atDoors, _faults;

    public int Play()
    {
        string home = Directory.CreateTempSubdirectory("quenvar-").FullName;
        for (var clock = Stopwatch.StartNew(); clock.Elapsed.TotalMinutes < (options.Minutes ?? 1);) LiveAndDie(home);
        if (_faults == 0) Directory.Delete(home, true);
        else Console.WriteLine($"home\t{home}");
        Console.WriteLine($"kills\t{_kills}\nkills_at_doors\t{_atDoors}\nfaults\t{_faults}");
        for (int i = 0; i < _lost.Length; i++) Console.WriteLine($"most_seconds_lost_{Belongings.Names[i]}\t{_lost[i]:0.0}");
        return _faults == 0 ? 0 : 1;
    }

    void LiveAndDie(string home)
    {
        bool diesAtStart = _random.Next(6) == 0, diesAtDoor = !diesAtStart && _random.Next(3) == 0;
        var start = new ProcessStartInfo("dotnet", ["exec", typeof(KillRun).Assembly.Location, Name, "--home", home, "--seed", $"{++_kills}"])
            { RedirectStandardOutput = true };
        using var process = Process.Start(start)!;
        using var end = new Timer(_ => process.Kill(), null, diesAtStart ? _random.Next(LongestStart) : LongestWay, Timeout.Infinite);
        var life = new List<Belongings>();
        while (process.StandardOutput.ReadLine() is { } line)
        {
            if (line.StartsWith(KilledGame.Trouble, StringComparison.Ordinal)) Note(line);
            else if (diesAtDoor && line.StartsWith(KilledGame.Leaving, StringComparison.Ordinal))
            {
                diesAtDoor = false;
                _atDoors++;
                end.Change(_random.Next(LongestLeaving), Timeout.Infinite);
            }
            else if (Belongings.Read(line) is { } now)
            {
                if (life.Count == 0)
                {
                    if (_past.Count > 0) Compare(now);
                    if (!diesAtStart && !diesAtDoor) end.Change(_random.Next(LongestLife), Timeout.Infinite);
                }
                life.Add(now);
            }
        }
        process.WaitForExit();
        if (process.ExitCode != Killed) Note($"It ended by itself with {process.ExitCode}.");
        if (life.Count > 0) _past = life;
    }

    /// <summary>
    /// What is found must have been so once, not long before the end, and all at the same moment: a present that counts as taken is there.
    /// </summary>
    void Compare(Belongings found)
    {
        for (int i = 0; i < _lost.Length; i++)
        {
            int last = _past.FindLastIndex(then => then.Groups[i] == found.Groups[i]);
            double lost = last == _past.Count - 1 ? 0 : _past[^1].Time - _past[last + 1].Time;
            _lost[i] = Math.Max(_lost[i], lost);
            if (last < 0) Note($"{Belongings.Names[i]} never was {found.Groups[i]}, at last it was {_past[^1].Groups[i]}");
            else if (lost > MostSeconds) Note($"{Belongings.Names[i]} {lost:0.0} s old: {found.Groups[i]}, at last it was {_past[^1].Groups[i]}");
        }
        if (!_past.Exists(then => then.Groups.SequenceEqual(found.Groups))) Note($"half a moment:\n{found}\n{string.Join('\n', _past.TakeLast(12))}");
    }

    void Note(string fault)
    {
        _faults++;
        Console.WriteLine($"kill {_kills}\t{fault}");
    }
}
