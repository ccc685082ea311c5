namespace _Game.Scripts;

/// <summary>Tries a picture on a model, without touching others of its kind. Called by whoever lays it down for testers.</summary>
public sealed class Tester : Component
{
    public PixelSource texture = null!;
    public MeshView rnd = null!;

    public void SetTexture()
    {
        var size = rnd.Mesh!.Bounds.Max - rnd.Mesh.Bounds.Min;
        rnd.Surface = new(new(size.X, size.Z)) { Pattern = texture };
    }
}
