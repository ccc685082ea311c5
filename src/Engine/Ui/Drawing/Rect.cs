namespace Quenvar.Engine;

/// <summary>A rectangle whose corner (X, Y) is the lower left one; y grows upwards.</summary>
public readonly record struct Rect(float X, float Y, float Width, float Height)
{
    public static readonly Rect Everywhere = new(-1e6f, -1e6f, 2e6f, 2e6f);

    public float Right => X + Width;
    public float Top => Y + Height;
    public Vector2 Centre => new(X + Width / 2, Y + Height / 2);

    public static Rect Around(Vector2 centre, float width, float height) => new(centre.X - width / 2, centre.Y - height / 2, width, height);

    public static Rect Between(Vector2 low, Vector2 high) => new(low.X, low.Y, high.X - low.X, high.Y - low.Y);

    public Rect Inset(float margin) => new(X + margin, Y + margin, Width - 2 * margin, Height - 2 * margin);

    public Rect Move(float x, float y) => this with { X = X + x, Y = Y + y };

    /// <summary>The part both rectangles cover; empty, never negative, if they do not meet.</summary>
    public Rect Intersect(in Rect other)
    {
        float x = MathF.Max(X, other.X), y = MathF.Max(Y, other.Y);
        return new(x, y, MathF.Max(0, MathF.Min(Right, other.Right) - x), MathF.Max(0, MathF.Min(Top, other.Top) - y));
    }

    public bool Holds(Vector2 point) => point.X >= X && point.X < Right && point.Y >= Y && point.Y < Top;
}
