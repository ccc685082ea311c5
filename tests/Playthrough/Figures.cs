using System.Globalization;
using Quenvar.Engine;

namespace Quenvar.Playthrough;

/// <summary>Counts errors and prints the table that ends every run, one figure a line.</summary>
sealed class Figures : IDisposable
{
    readonly List<(string Name, float Value)> _rows = [];
    int _errors;

    public Figures() => Log.OnLine += Count;

    public void Add(string name, double value) => _rows.Add((name, (float)value));

    /// <summary>What the bot has to tell; to be asked while its game still stands.</summary>
    public void Add(Bot bot)
    {
        foreach (var (name, value) in bot.Figures) Add(name, value);
    }

    /// <summary>The exit status: 0 only if nothing went wrong.</summary>
    public int Print()
    {
        Add("memory_mb", Environment.WorkingSet / 1048576.0);
        Console.WriteLine($"errors\t{_errors}");
        foreach (var (name, value) in _rows) Console.WriteLine($"{name}\t{value.ToString("0.###", CultureInfo.InvariantCulture)}");
        return _errors == 0 ? 0 : 1;
    }

    public void Dispose() => Log.OnLine -= Count;

    void Count(LogLine line)
    {
        if (line.Level >= LogLevel.Error) Interlocked.Increment(ref _errors);
    }
}
