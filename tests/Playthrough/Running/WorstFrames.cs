using System.Diagnostics;
using System.Globalization;
using System.Runtime;

namespace Quenvar.Playthrough;

/// <summary>The longest frames of a run, and how much of each went into compiling code at its first use and into clearing memory.</summary>
sealed class WorstFrames(int count)
{
    readonly record struct Frame(double At, double Length, double Compiled, double Cleared);

    readonly PriorityQueue<Frame, double> _frames = new();
    long _last = Stopwatch.GetTimestamp();
    TimeSpan _compiled, _cleared;

    /// <summary>Call once in each frame, always at the same point.</summary>
    public void Note(double at)
    {
        long now = Stopwatch.GetTimestamp();
        var (compiled, cleared) = (JitInfo.GetCompilationTime(currentThread: true), GC.GetTotalPauseDuration());
        var frame = new Frame(at, Stopwatch.GetElapsedTime(_last, now).TotalMilliseconds,
            (compiled - _compiled).TotalMilliseconds, (cleared - _cleared).TotalMilliseconds);
        (_last, _compiled, _cleared) = (now, compiled, cleared);
        _frames.Enqueue(frame, frame.Length);
        if (_frames.Count > count) _frames.Dequeue();
    }

    public void Print()
    {
        foreach (var (at, length, compiled, cleared) in _frames.UnorderedItems.Select(item => item.Element).OrderByDescending(frame => frame.Length))
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
                $"frame\tat {at:0.00} s\t{length:0} ms\tcompiling {compiled:0}\tclearing {cleared:0}"));
    }
}
