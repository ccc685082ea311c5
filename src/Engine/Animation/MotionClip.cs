namespace Quenvar.Engine;

/// <summary>Something that game code waits for within a clip, at seconds from its start.</summary>
public readonly record struct MotionClipEvent(float Seconds, string Name);

/// <summary>
/// A state of something animated: how long it takes, how it looks at each moment and what happens when. Clips hold no state, so that all
/// figures of a kind share them; the pose function finds the one to move in <see cref="MotionClipPlayer.Target"/>.
/// </summary>
public sealed class MotionClip
{
    internal const float MissingClipSeconds = 1;

    internal readonly MotionClipEvent[] Events;

    public MotionClip(string name, float seconds, bool loops = false, Action<MotionClipPlayer, float>? pose = null, params MotionClipEvent[] events)
        : this((NameHash)name, seconds, events)
    {
        Name = name;
        Loops = loops;
        Pose = pose;
    }

    MotionClip(NameHash id, float seconds, MotionClipEvent[] events)
    {
        Id = id;
        Seconds = MathF.Max(0.001f, seconds);
        Events = [.. events.OrderBy(one => one.Seconds)];
    }

    public string Name { get; } = "";
    public NameHash Id { get; }
    public float Seconds { get; }
    public bool Loops { get; }

    /// <summary>Moves the figure. Gets the clip's player, which knows parameters and weight, and the seconds since the clip's start.</summary>
    public Action<MotionClipPlayer, float>? Pose { get; }

    /// <summary>Seconds in which a trigger blends over to this clip.</summary>
    public float FadeSeconds { get; init; } = 0.15f;

    /// <summary>Stands in for a clip that nobody has made, so that whoever waits for its end goes on.</summary>
    internal static MotionClip Missing(NameHash id) => new(id, MissingClipSeconds, []);
}
