namespace Quenvar.Art;

/// <summary>A model that sits on a bone, made when first worn. The colour of the skin is <see cref="Dye.Skin"/>.</summary>
public sealed class BoneModel(Action<SoftShape> model)
{
    readonly Lazy<MeshData> _mesh = new(() => SoftShape.Model(model, stands: false));

    /// <summary>The model as a mesh. Can be asked for from any thread.</summary>
    public MeshData Mesh => _mesh.Value;
}
