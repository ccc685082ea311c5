namespace Quenvar.Art;

/// <summary>
/// Photographs of people and of what they wear, in their own colours, for cards and lists. Each takes a few milliseconds when it is first
/// shown, so add many at once while the screen is covered.
/// </summary>
public static class Portraits
{
    const float YawRadians = 0.3f;

    /// <summary>Height at which a bust ends.</summary>
    const float BreastHeight = 0.88f;

    /// <summary>The round stand for people, here and in the wardrobe.</summary>
    public static readonly MeshData Podium = new Shape(detail: 3)
        .Paint(0xFFC54A).At(0, -0.2f, 0).Cylinder(0.92f, 0.16f, 0.05f)
        .Paint(Palette.White).At(0, -0.08f, 0).Cylinder(0.76f, 0.16f, 0.05f).Build(stands: false);

    /// <summary>One or more people side by side on a round stand.</summary>
    public static Picture MakeFullLength(string name, params Outfit[] outfits) => Add(name, 0.13f, () =>
    {
        const float apart = 0.78f;
        float half = apart * (outfits.Length - 1) / 2;
        var model = new Shape().At(Matrix4x4.CreateScale(1 + half, 1, 1 + half * 0.4f)).Put(Podium);
        for (int i = 0; i < outfits.Length; i++) model.At(i * apart - half, 0, 0).Put(MakeModel(outfits[i], BodyPose.Standing));
        return model.Build(stands: false);
    });

    /// <summary>Head and shoulders of somebody.</summary>
    public static Picture MakeBust(string name, Outfit outfit) => Add(name, 0.04f, () =>
    {
        // All below is pressed flat; what hangs there would widen the picture.
        var model = MakeModel(outfit.Without(BodySlot.Bag), BodyPose.Standing);
        return model.WithCorners(corner =>
            corner.Position.Y >= BreastHeight ? corner : corner with { Position = new(corner.Position.X * 0.8f, BreastHeight, 0) });
    });

    /// <summary>A garment as it is worn, without anybody in it.</summary>
    public static Picture Make(string name, WornGarment garment) =>
        Add(name, 0.3f, () => MakeModel(new(Palette.White, BodyBuild.Adult, garment), BodyPose.Standing));

    /// <summary>A pet that sits and looks at us.</summary>
    public static Picture Make(string name, PetLook pet) => Add(name, 0.2f, () =>
    {
        var joints = new Matrix4x4[PetPose.JointCount];
        new PetPose(Seconds: 1, CycleShare: 0, Speed: 0, SitShare: 1, LieShare: 0, GallopShare: 0).Bend(pet.Breed, MiniatureModels.Mirrored, joints);
        Rgba[] dyes = [Rgba.White, pet.Markings, pet.Collar, Rgba.White, pet.Coat];
        var model = new Shape();
        foreach (var (mesh, joint) in PetPose.PartsOf(pet.Breed)) model.At(joints[(int)joint]).Put(Dyed(mesh, dyes));
        return model.Build(stands: false);
    });

    static Picture Add(string name, float pitchRadians, Func<MeshData> model) =>
        Pictures.Add(name, new PhotographSource(YawRadians, pitchRadians, () => [model()]));

    static MeshData Dyed(MeshData mesh, Rgba[] dyes) =>
        mesh.WithCorners(corner => corner with { Colour = corner.Colour.Times(dyes[(int)corner.Finish.Dye]) });

    /// <summary>Somebody in a pose, as a photographer sees him.</summary>
    internal static MeshData MakeModel(Outfit outfit, in BodyPose pose)
    {
        var bones = new Matrix4x4[Skeleton.BoneCount];
        Skeleton.Bend(pose, outfit.Build, MiniatureModels.Mirrored, bones);
        var model = new Shape();
        for (var slot = BodySlot.Body; slot <= BodySlot.Bag; slot++)
        {
            if (outfit[slot] is not { } garment) continue;
            Rgba[] dyes = [Rgba.White, garment.Main, garment.Trim, garment.Extra, outfit.Skin];
            foreach (var part in outfit.PartsOf(slot))
            {
                // Bare arms belong to somebody.
                if (outfit[BodySlot.Body] is null && part.Model.Mesh.Corners.All(corner => corner.Finish.Dye == Dye.Skin)) continue;
                var mesh = Dyed(part.Model.Mesh, dyes);
                foreach (var bone in part.Bones) model.At(bones[(int)bone]).Put(mesh);
            }
        }
        return model.Build(stands: false);
    }
}
