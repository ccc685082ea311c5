using System.Globalization;

namespace Quenvar.Playthrough;

/// <summary>Counts errors and prints the table that ends every run, one figure a line.</summary>
sealed class FigureTable : IDisposable
{
    readonly List<(string Name, float Value)> _rows = [];
    int _errors;

    public FigureTable() => Log.OnLine += Count;

    public void Add(string name, double value) => _rows.Add((name, (float)value));

    /// <summary>What the bot has to tell; to be asked while its game still stands.</summary>
    public void Add(Bot bot)
    {
        foreach (var (name, value) in bot.Figures) Add(name, value);
    }

    /// <summary>One line in the middle of a long run, to see what grows. The heap is what is really in use.</summary>
    public void PrintSoFar(float minutes, Bot bot)
    {
        (string Name, float Value)[] rows =
        [
            ("errors", _errors), ("heap_mb", GC.GetTotalMemory(forceFullCollection: true) / 1048576f),
            ("components", Scenes.FindAll<Component>(includesInactive: true).Count), .. bot.Figures,
        ];
        Console.WriteLine($"after\t{Format(minutes)}\t{string.Join('\t', rows.Select(row => $"{row.Name} {Format(row.Value)}"))}");
    }

    /// <summary>The exit status: 0 only if nothing went wrong.</summary>
    public int Print()
    {
        Add("memory_mb", Environment.WorkingSet / 1048576.0);
        Console.WriteLine($"errors\t{_errors}");
        foreach (var (name, value) in _rows) Console.WriteLine($"{name}\t{Format(value)}");
        return _errors == 0 ? 0 : 1;
    }

    public void Dispose() => Log.OnLine -= Count;

    static string Format(float value) => value.ToString("0.###", CultureInfo.InvariantCulture);

    void Count(LogLine line)
    {
        if (line.Level >= LogLevel.Error) Interlocked.Increment(ref _errors);
    }
}
