using System.Numerics;
using Quenvar.Engine;

namespace Quenvar.Art;

/// <summary>
/// Photographs of people and of what they wear, in their own colours, for cards and lists. Each takes a few milliseconds when it is first
/// shown, so add many at once while the screen is covered.
/// </summary>
public static class Portraits
{
    const float Yaw = 0.3f;

    /// <summary>Where a bust ends.</summary>
    const float Breast = 0.88f;

    /// <summary>From head to toe, in the usual pose or another one.</summary>
    public static Picture Whole(string name, Outfit outfit, Pose? pose = null) => Add(name, 0.1f, () => Model(outfit, pose ?? Pose.Standing));

    /// <summary>Head and shoulders.</summary>
    public static Picture Bust(string name, Outfit outfit) => Add(name, 0.04f, () =>
    {
        // All below is pressed flat; what hangs there would widen the picture.
        var model = Model(outfit, Pose.Standing);
        return model.Changed(corner => corner.Position.Y >= Breast ? corner : corner with { Position = new(corner.Position.X * 0.8f, Breast, 0) });
    });

    /// <summary>A garment as it is worn, without anybody in it.</summary>
    public static Picture Of(string name, Garment garment) => Add(name, 0.3f, () => Model(new(0xFFFFFF, Build.Adult, garment), Pose.Standing));

    static Picture Add(string name, float pitch, Func<MeshData> model) => Pictures.Add(name, new ModelSource(Yaw, pitch, () => [model()]));

    static MeshData Model(Outfit outfit, in Pose pose)
    {
        var bones = new Matrix4x4[Skeleton.Bones];
        // The photographer sees the world mirrored.
        Skeleton.Bend(pose, outfit.Build, Matrix4x4.CreateScale(-1, 1, 1), bones);
        var model = new Shape();
        for (var slot = Slot.Body; slot <= Slot.Bag; slot++)
        {
            if (!outfit.Shows(slot)) continue;
            var garment = outfit[slot]!;
            Rgba[] dyes = [Rgba.White, garment.Main, garment.Trim, garment.Extra, outfit.Skin];
            foreach (var part in garment.Parts)
            {
                // Bare arms belong to somebody.
                if (outfit[Slot.Body] is null && part.Piece.Mesh.Corners.All(corner => corner.Finish.Dye == Dye.Skin)) continue;
                var mesh = part.Piece.Mesh.Changed(corner => corner with { Colour = corner.Colour.Times(dyes[(int)corner.Finish.Dye]) });
                foreach (var bone in part.Bones) model.At(bones[(int)bone]).Put(mesh);
            }
        }
        return model.Build(false);
    }
}
