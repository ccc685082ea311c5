namespace Quenvar.Tests;

/// <summary>An empty layer over a narrow screen, and a hand that clicks and drags on it.</summary>
public abstract class WorldWithCanvas : IDisposable
{
    protected static readonly Vector2 Middle = new(360, 640), Corner = new(10, 10);

    protected HeadlessWorld World { get; } = new();

    protected SceneObject Canvas { get; } = Scenes.Create("Canvas", null, o => o.Add<UiCanvas>()).Object;

    public void Dispose() => World.Dispose();

    protected static UiRect AddRect(string name, SceneObject parent, Vector2 size) =>
        Scenes.Create(name, parent, o => o.Add<UiRect>(r => r.Size = size)).Find<UiRect>()!;

    /// <summary>An element that can be seen and pressed, in the middle of the screen.</summary>
    protected T AddControl<T>(Vector2 size, Action<T>? setFields = null) where T : UiControl, new()
    {
        var rect = AddRect(typeof(T).Name, Canvas, size);
        rect.Object.Add<UiImage>();
        return rect.Object.Add<T>(control => setFields?.Invoke(control));
    }

    protected void Click(Vector2 pixels) => Drag(pixels, pixels);

    protected void Drag(Vector2 from, Vector2 to)
    {
        World.HoldPointer(from);
        World.Step(2);
        World.HoldPointer(to);
        World.Step(2);
        World.ReleasePointer();
        World.Step();
    }

    protected static Vector2 WithoutDepth(Vector3 place) => new(place.X, place.Y);

    protected static void AssertNear(Vector2 expected, Vector2 actual) =>
        Assert.True(Vector2.Distance(expected, actual) < 0.05f, $"{expected} expected, {actual} found");
}
