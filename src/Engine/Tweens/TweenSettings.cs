namespace Quenvar.Engine;

/// <summary>Settings of tweens and sequences, to be chained behind their creation. On one that is over they do nothing.</summary>
public static class TweenSettings
{
    extension<T>(T tween) where T : struct, ITween
    {
        public T Ease(Ease ease)
        {
            if (tween.Node is { } node) node.Ease = ease;
            return tween;
        }

        /// <summary>Waits so many seconds before the start, and reads the start value when they are over.</summary>
        public T Delay(float seconds)
        {
            if (tween.Node is { } node) node.Delay = seconds;
            return tween;
        }

        /// <summary>Runs in real time, also while the game stands still.</summary>
        public T InRealTime()
        {
            if (tween.Node is { } node) node.IsRealTime = true;
            return tween;
        }

        /// <summary>Sets how often it runs in all; <see cref="Tween.EndlessLoops"/> for ever.</summary>
        public T Loops(int count, LoopKind kind = LoopKind.Restart)
        {
            if (tween.Node is { } node)
            {
                node.Loops = count < 0 ? Tween.EndlessLoops : Math.Max(1, count);
                node.LoopKind = kind;
            }
            return tween;
        }

        /// <summary>Calls back once, when the delay is over and before the first change.</summary>
        public T OnStart(Action action)
        {
            if (tween.Node is { } node) node.OnStart += action;
            return tween;
        }

        /// <summary>Calls back after every change.</summary>
        public T OnUpdate(Action action)
        {
            if (tween.Node is { } node) node.OnUpdate += action;
            return tween;
        }

        /// <summary>Calls back when the end is reached, not when the tween is killed.</summary>
        public T OnComplete(Action action)
        {
            if (tween.Node is { } node) node.OnComplete += action;
            return tween;
        }

        /// <summary>Calls back once, however the tween ends: finished, killed or its target destroyed.</summary>
        public T OnKill(Action action)
        {
            if (tween.Node is { } node) node.OnKill += action;
            return tween;
        }

        /// <summary>Gives the tween a second address beside its target; many tweens may share it.</summary>
        public T Id(int id) => SetId(tween, new(null, id));

        /// <inheritdoc cref="Id{T}(T, int)"/>
        public T Id(object id) => SetId(tween, new(id));
    }

    /// <summary>Starts from this value, which is set at once, instead of the one found when the tween begins.</summary>
    public static Tween From<T>(this Tween tween, T start) where T : unmanaged
    {
        tween.ValueNode?.StartFrom(TweenLanes.Pack(start));
        return tween;
    }

    static T SetId<T>(T tween, TweenKey id) where T : struct, ITween
    {
        tween.Node?.SetId(id);
        return tween;
    }
}
