/*
 * Moves one value, held as four floats, along a straight, jumping, punching or shaking path. Take
 * hands out a pooled node; the base class then calls Begin once, after the delay, and Show for
 * each new moment, which writes the result through the slot. Recycle returns the ended node to the
 * pool, so state from an earlier use must be reset there or in Take, unless the chosen path sets
 * it.
 */
namespace Quenvar.Engine;

/// <summary>The way from start to end.</summary>
enum TweenPath { Straight, Jump, Punch, Shake }

/// <summary>A tween of one value. Slot and path say what is changed and how.</summary>
sealed class ValueTween : TweenNode
{
    static readonly Stack<ValueTween> Unused = new();

    Vector4 _from, _to;
    bool _isStartGiven;
    float _elasticity, _randomness;
    bool _fadesOut;
    /// <summary>
    /// _loop is the loop that _from and _to now belong to; it only moves in incremental tweens.
    /// </summary>
    int _loop, _seed;

    public TweenSlot Slot = null!;
    public TweenPath Path;

    /// <summary>The object that holds the value; differs from the target if that was set apart.</summary>
    public object Owner = null!;

    public Delegate? Reader, Writer;

    /// <summary>An object that the tween ends at, wherever it moves.</summary>
    public SceneObject? Goal;

    /// <summary>Height of a jump, or reach of a punch or shake.</summary>
    public Vector3 Strength;

    /// <summary>Number of swings of a punch or shake.</summary>
    public int Swings;

    protected override bool IsOrphaned => Owner is EngineObject { IsDestroyed: true } || base.IsOrphaned;

    public static ValueTween Take(object owner, TweenSlot slot, Vector4 to, float seconds)
    {
        var tween = Unused.Count > 0 ? Unused.Pop() : new();
        tween.Reset(Tween.DefaultEase, seconds);
        tween.Owner = owner;
        tween.Slot = slot;
        tween._to = to;
        tween.Path = TweenPath.Straight;
        tween._isStartGiven = false;
        tween._loop = 0;
        return tween;
    }

    public override void Recycle()
    {
        Clear();
        Owner = null!;
        Reader = null;
        Writer = null;
        Goal = null;
        Unused.Push(this);
    }

    public void StartFrom(Vector4 start)
    {
        // Converted first, because a rotation slot gets degrees but blends quaternions.
        _from = Slot.Convert(start);
        _isStartGiven = true;
        Slot.Write(this, _from);
    }

    public void Punch(Vector3 push, int swings, float elasticity)
    {
        Path = TweenPath.Punch;
        Strength = push;
        // With zero swings, the clamp in TweenSwings.Punch would get an upper bound of -1 and
        // throw.
        Swings = Math.Max(1, swings);
        _elasticity = elasticity;
    }

    public void Shake(Vector3 reach, int swings, float randomness, bool fadesOut)
    {
        Path = TweenPath.Shake;
        Strength = reach;
        Swings = Math.Max(1, swings);
        _randomness = randomness;
        _fadesOut = fadesOut;
    }

    protected override void Begin()
    {
        if (!_isStartGiven) _from = Slot.Read(this);
        // Drawn once, so that successive steps follow one continuous shake.
        if (Path == TweenPath.Shake) _seed = GameRandom.Cosmetic.Int(0, int.MaxValue);
    }

    protected override void Show(int loop, float share)
    {
        // Odd loops run backwards, so two yoyo loops end at the start value.
        if (LoopKind == LoopKind.Yoyo && loop % 2 == 1) share = 1 - share;
        if (LoopKind == LoopKind.Incremental && Path is (TweenPath.Straight or TweenPath.Jump))
        {
            // Catches up on loops skipped by a long frame: 0 to 10 becomes 20 to 30 in loop 2.
            for (; _loop < loop; _loop++) (_from, _to) = Slot.Next(_from, _to);
        }
        if (Goal) _to = new(Goal.Position, 0);
        Slot.Write(this, At(share, Eases.At(Ease, share)));
    }

    /// <summary>
    /// The ends bypass the blend, so the final value is exact whatever the ease returns.
    /// </summary>
    Vector4 At(float share, float eased) => Path switch
    {
        TweenPath.Straight => share >= 1 ? _to : Slot.Blend(_from, _to, eased),
        TweenPath.Jump => share >= 1 ? _to : Vector4.Lerp(_from, _to, eased) + Hop(eased),
        _ when share is <= 0 or >= 1 => _from,
        TweenPath.Punch => Slot.Offset(_from, Strength * TweenSwings.Punch(eased, Swings, _elasticity)),
        _ => Slot.Offset(_from, Strength * TweenSwings.Shake(eased, Swings, _randomness, _fadesOut, _seed)),
    };

    Vector4 Hop(float eased)
    {
        // A parabola: 0.5 gives full height, 0.25 three quarters. Unclamped, an ease overshooting
        // to 1.1 would dip to -0.44.
        float t = Math.Clamp(eased, 0, 1);
        return new(Strength * (4 * t * (1 - t)), 0);
    }
}
