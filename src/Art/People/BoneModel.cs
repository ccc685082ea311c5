namespace Quenvar.Art;

/// <summary>A model that sits on a bone, made when first worn. The colour of the skin is <see cref="Dye.Skin"/>.</summary>
/// <param name="throwsShadow">False for what lies in the shadow of other parts.</param>
public sealed class BoneModel(Action<SoftShape> model, bool throwsShadow = true)
{
    readonly Lazy<MeshData> _mesh = new(() =>
    {
        var mesh = SoftShape.Model(model, stands: false);
        return throwsShadow ? mesh : mesh.WithoutShadow();
    });

    /// <summary>The model as a mesh. Can be asked for from any thread.</summary>
    public MeshData Mesh => _mesh.Value;
}
