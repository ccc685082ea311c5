using System.Runtime.InteropServices;

namespace Quenvar.Engine;

/// <summary>
/// Plays the clips of one model and keeps the parameters that game code sets for them. Stepped every frame after the tweens while it is on;
/// whoever builds the model adds it and fills in clips and figure.
/// </summary>
public sealed class MotionClipPlayer : Component
{
    struct Parameter
    {
        public float Value, Velocity;
    }

    static readonly List<MotionClipPlayer?> Playing = [];

    readonly Dictionary<int, Parameter> _parameters = [];
    MotionClip? _clip;
    int _startFrame, _nextEvent;

    /// <summary>Counts the states that were started: whoever calls listeners sees by it that one of them has started another.</summary>
    int _startCount;

    float _playedSeconds, _fadeSecondsLeft;
    bool _hasEnded;

    /// <summary>The states that the model can be in; it starts in the first one.</summary>
    public IReadOnlyList<MotionClip> Clips = [];

    /// <summary>The model that the clips' pose functions move.</summary>
    public object? Target;

    /// <summary>How fast the clips play: at 0.25 one takes four times as long.</summary>
    public float Speed = 1;

    /// <summary>How far the figure goes this frame from the pose it shows to the clip's: 1 unless a cross-fade is running.</summary>
    public float Weight { get; private set; } = 1;

    /// <summary>Seconds that the current state takes at the present speed.</summary>
    public float ClipSeconds => (_clip?.Seconds ?? 0) / (Speed > 0 ? Speed : 1);

    /// <summary>Raised with the name of each event that the clip passes.</summary>
    public event Action<string>? OnEvent;

    /// <summary>Raised when a clip that does not loop has reached its end.</summary>
    public event Action? OnClipEnd;

    static MotionClipPlayer() => Statics.OnReset(Playing.Clear);

    internal static void Install() => FrameLoop.AddWork(FramePhase.Clips, StepAll);

    public void Set(NameHash name, float value) => FindParameter(name) = new() { Value = value };

    public void Set(NameHash name, bool value) => Set(name, value ? 1 : 0);

    /// <summary>Lets a parameter follow smoothly: it gets close to the value within the damping time.</summary>
    public void Set(NameHash name, float value, float dampSeconds, float delta)
    {
        ref var parameter = ref FindParameter(name);
        parameter.Value = Numbers.SmoothDamp(parameter.Value, value, ref parameter.Velocity, dampSeconds, delta);
    }

    public float GetFloat(NameHash name) => _parameters.GetValueOrDefault(name.Value).Value;

    public int GetInt(NameHash name) => (int)GetFloat(name);

    public bool GetBool(NameHash name) => GetFloat(name) != 0;

    /// <summary>Blends over to the clip of that name.</summary>
    public void Trigger(NameHash name)
    {
        var clip = ClipOf(name);
        Play(clip, clip.FadeSeconds);
    }

    /// <summary>Starts a state anew, at once or blending over from the present pose.</summary>
    public void Play(NameHash name, float fadeSeconds = 0) => Play(ClipOf(name), fadeSeconds);

    public bool IsIn(NameHash name) => _clip?.Id == name;

    protected override void OnEnable()
    {
        Playing.Add(this);
        if ((_clip ?? Clips.FirstOrDefault()) is { } clip) Play(clip, 0);
    }

    protected override void OnDisable()
    {
        int index = Playing.IndexOf(this);
        if (index >= 0) Playing[index] = null;
    }

    static void StepAll()
    {
        int count = Playing.Count;
        for (int i = 0; i < count; i++)
        {
            var player = Playing[i];
            if (player == null) continue;
            try
            {
                player.Step(player._startFrame == Clock.Frame ? 0 : Clock.Delta);
            }
            catch (Exception failure)
            {
                Log.Exception(failure, $"Clip {player._clip?.Name} of {player}");
            }
        }
        Playing.RemoveAll(static player => player == null);
    }

    ref Parameter FindParameter(NameHash name) => ref CollectionsMarshal.GetValueRefOrAddDefault(_parameters, name.Value, out _);

    MotionClip ClipOf(NameHash name)
    {
        for (int i = 0; i < Clips.Count; i++)
            if (Clips[i].Id == name) return Clips[i];
        return MotionClip.Missing(name);
    }

    void Play(MotionClip clip, float fadeSeconds)
    {
        _clip = clip;
        _playedSeconds = 0;
        _nextEvent = 0;
        _hasEnded = false;
        _fadeSecondsLeft = fadeSeconds;
        _startFrame = Clock.Frame;
        _startCount++;
    }

    void Step(float delta)
    {
        if (_clip is not { } clip) return;
        int startCount = _startCount;
        Advance(clip, delta * Speed);
        if (startCount != _startCount || !IsActiveAndEnabled) return;
        // A share of what is left each time adds up to an even blend, also from a pose that was itself half-way.
        Weight = _fadeSecondsLeft > delta ? delta / _fadeSecondsLeft : 1;
        _fadeSecondsLeft -= delta;
        clip.Pose?.Invoke(this, _playedSeconds);
    }

    /// <summary>Passes all events on the way in order. A handler that starts another state ends this one at once.</summary>
    void Advance(MotionClip clip, float delta)
    {
        int startCount = _startCount;
        _playedSeconds += delta;
        while (!_hasEnded)
        {
            float reachedSeconds = MathF.Min(_playedSeconds, clip.Seconds) + Clock.ToleranceSeconds;
            while (_nextEvent < clip.Events.Length && clip.Events[_nextEvent].Seconds <= reachedSeconds)
            {
                OnEvent.Raise(clip.Events[_nextEvent++].Name);
                if (startCount != _startCount || !IsActiveAndEnabled) return;
            }
            if (_playedSeconds < clip.Seconds - Clock.ToleranceSeconds) return;
            if (clip.Loops)
            {
                _playedSeconds = MathF.Max(0, _playedSeconds - clip.Seconds);
                _nextEvent = 0;
                continue;
            }
            _playedSeconds = clip.Seconds;
            _hasEnded = true;
            OnClipEnd.Raise();
        }
    }
}
