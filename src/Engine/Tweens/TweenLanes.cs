using System.Runtime.CompilerServices;

namespace Quenvar.Engine;

/// <summary>Every value that a tween can change travels as four floats. The type tests vanish when the code is compiled.</summary>
static class TweenLanes
{
    /// <summary>A single number fills all lanes, so that it can also stand for a uniform vector.</summary>
    public static Vector4 Pack<T>(T value) where T : unmanaged
    {
        if (typeof(T) == typeof(float)) return new(Unsafe.BitCast<T, float>(value));
        if (typeof(T) == typeof(int)) return new(Unsafe.BitCast<T, int>(value));
        if (typeof(T) == typeof(Vector2)) return new(Unsafe.BitCast<T, Vector2>(value), 0, 0);
        if (typeof(T) == typeof(Vector3)) return new(Unsafe.BitCast<T, Vector3>(value), 0);
        if (typeof(T) == typeof(Vector4)) return Unsafe.BitCast<T, Vector4>(value);
        if (typeof(T) == typeof(Rgba)) return Unsafe.BitCast<T, Rgba>(value).ToVector();
        throw Unknown<T>();
    }

    public static T Unpack<T>(Vector4 lanes) where T : unmanaged
    {
        if (typeof(T) == typeof(float)) return Unsafe.BitCast<float, T>(lanes.X);
        if (typeof(T) == typeof(int)) return Unsafe.BitCast<int, T>((int)MathF.Round(lanes.X));
        if (typeof(T) == typeof(Vector2)) return Unsafe.BitCast<Vector2, T>(new(lanes.X, lanes.Y));
        if (typeof(T) == typeof(Vector3)) return Unsafe.BitCast<Vector3, T>(lanes.AsVector3());
        if (typeof(T) == typeof(Vector4)) return Unsafe.BitCast<Vector4, T>(lanes);
        if (typeof(T) == typeof(Rgba)) return Unsafe.BitCast<Rgba, T>(Rgba.From(lanes));
        throw Unknown<T>();
    }

    static NotSupportedException Unknown<T>() => new($"Tweens can't change a {typeof(T).Name}; use numbers, vectors or colours.");
}
