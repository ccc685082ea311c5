namespace Quenvar.Art.Carpet;

/// <summary>
/// Models that are shown at scale 100: heads of machines and walls of the carpet shop grow and sink between 5 and 100. Their meshes are made a
/// hundred times smaller, so that they have their real size then.
/// </summary>
public static class HundredfoldModels
{
    public const float RestScale = 100;

    public static MeshData MakeModel(Action<Shape> model) => Shrink(Shape.Model(model, stands: false), Matrix4x4.Identity);

    internal static MeshData Shrink(MeshData model, Matrix4x4 turn) => model.Moved(turn * Matrix4x4.CreateScale(1 / RestScale));
}
