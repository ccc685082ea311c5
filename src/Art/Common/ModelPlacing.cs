namespace Quenvar.Art;

/// <summary>Short ways to put finished models into a scene. Models face +z: what should face the player gets a yaw of 180 degrees.</summary>
public static class ModelPlacing
{
    /// <summary>Adds a child that shows a model.</summary>
    public static SceneObject Put(this SceneObject parent, MeshData model, float x = 0, float y = 0, float z = 0, float yawDegrees = 0,
        float scale = 1, string name = "Model") =>
        Scenes.Create(name, parent, made =>
        {
            made.LocalPosition = new(x, y, z);
            made.LocalEulerAngles = new(0, yawDegrees, 0);
            made.LocalScale = new(scale);
            made.Show(model);
        });

    public static SceneObject PutAt(this SceneObject parent, MeshData model, Vector3 place, float yawDegrees = 0, float scale = 1,
        string name = "Model") =>
        parent.Put(model, place.X, place.Y, place.Z, yawDegrees, scale, name);

    /// <summary>Colours the parts painted with Main, Trim and Extra, in that order, on this model alone.</summary>
    public static SceneObject Tint(this SceneObject model, params ReadOnlySpan<uint> colours)
    {
        var view = model.Find<MeshView>()!;
        for (int i = 0; i < colours.Length; i++) view.Override(Material.BaseColor, (Rgba)colours[i], i);
        return model;
    }

    /// <summary>A copy in which all that can be coloured has one colour, for pictures.</summary>
    public static MeshData Painted(this MeshData model, uint colour) => model.WithCorners(corner =>
        corner.Finish.Dye == Dye.None ? corner
            : corner with { Colour = corner.Colour.Times(colour), Finish = corner.Finish with { Dye = Dye.None } });

    /// <summary>A copy with all its corners moved, in the fine form and in the coarse one.</summary>
    public static MeshData Moved(this MeshData model, Matrix4x4 transform)
    {
        return Move(model).WithCoarse(Move(model.Coarse!));

        MeshData Move(MeshData form) => new Shape().At(transform).Put(form).Build(stands: false);
    }

    /// <summary>Gives the parts painted with Main, Trim and Extra, in that order, colours that are shared with others.</summary>
    public static SceneObject SetMaterials(this SceneObject model, params ReadOnlySpan<Material> materials)
    {
        var view = model.Find<MeshView>()!;
        for (int i = 0; i < materials.Length; i++) view.SetMaterial(i, materials[i]);
        return model;
    }

    /// <summary>Adds an empty child, to hang things on or to mark a place.</summary>
    public static SceneObject AddEmpty(this SceneObject parent, string name, Vector3 place, Vector3 angles = default) =>
        Scenes.Create(name, parent, made =>
        {
            made.LocalPosition = place;
            made.LocalEulerAngles = angles;
        });

    public static MeshView Show(this SceneObject host, MeshData model, Rgba? tint = null) => host.Add<MeshView>(view =>
    {
        view.Mesh = model;
        if (tint is { } colour) view.Tint = colour;
    });

    /// <summary>Builds a model fine and, from the same plan with less detail, coarse.</summary>
    public static MeshData MakeFineAndCoarse(Func<float, MeshData> build, float fineDistanceScale = 1) =>
        build(1).WithCoarse(build(0.45f), fineDistanceScale);
}
