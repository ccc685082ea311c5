using System.Diagnostics;
using System.Globalization;
using System.Runtime;

namespace Quenvar.Playthrough;

/// <summary>The longest frames of a run, and how much of each went into compiling code at its first use and into clearing memory.</summary>
sealed class LongestFrames(int maxFrames)
{
    readonly record struct Frame(double EndSeconds, double Milliseconds, double CompilingMilliseconds, double ClearingMilliseconds);

    readonly PriorityQueue<Frame, double> _frames = new();
    long _last = Stopwatch.GetTimestamp();
    TimeSpan _compiledBefore, _clearedBefore;

    /// <summary>Call once in each frame, always at the same point.</summary>
    public void Record(double at)
    {
        long now = Stopwatch.GetTimestamp();
        var (compiled, cleared) = (JitInfo.GetCompilationTime(currentThread: true), GC.GetTotalPauseDuration());
        var frame = new Frame(at, Stopwatch.GetElapsedTime(_last, now).TotalMilliseconds,
            (compiled - _compiledBefore).TotalMilliseconds, (cleared - _clearedBefore).TotalMilliseconds);
        (_last, _compiledBefore, _clearedBefore) = (now, compiled, cleared);
        _frames.Enqueue(frame, frame.Milliseconds);
        if (_frames.Count > maxFrames) _frames.Dequeue();
    }

    public void Print()
    {
        foreach (var (at, length, compiled, cleared) in _frames.UnorderedItems.Select(item => item.Element)
            .OrderByDescending(frame => frame.Milliseconds))
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
                $"frame\tat {at:0.00} s\t{length:0} ms\tcompiling {compiled:0}\tclearing {cleared:0}"));
    }
}
