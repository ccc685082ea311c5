namespace Quenvar.Art;

/// <summary>What makes a pavement more than stone. Flat or low, for the camera looks over it into the house.</summary>
public static class StreetModels
{
    public const float BedLength = 4.8f;

    /// <summary>A bed of low bushes along the kerb.</summary>
    public static readonly MeshData Bed = Shape.Model(bed =>
    {
        bed.Paint(Palette.White).At(0, 0.05f, 0).Box(BedLength - 0.5f, 0.2f, 0.66f, 0.05f)
            .Paint(Palette.Earth).At(0, 0.16f, 0).Tile(BedLength - 0.66f, 0.5f, 0);
        for (int i = 0; i < 7; i++)
        {
            float x = (i - 3) * 0.58f, z = i % 2 * 0.12f - 0.06f;
            bed.Paint(i % 2 == 0 ? Palette.Leaf : Palette.LeafLight).At(x, 0.16f, z).Ball(0.3f, 0.85f, 4, 8, 0.5f);
            if (i % 3 != 1) bed.Paint(Palette.Blossoms[i % Palette.Blossoms.Length]).At(x + 0.06f, 0.4f, z - 0.04f).Ball(0.08f, 0.8f, 3, 6, 0.67f);
        }
    });

    /// <summary>Drawn with chalk: fields to hop through, one after the other towards +z.</summary>
    public static readonly MeshData Hopscotch = MakeHopscotch((0, 0), (0, 1), (-0.5f, 2), (0.5f, 2), (0, 3), (-0.5f, 4), (0.5f, 4));

    static MeshData MakeHopscotch(params (float X, float Z)[] fields)
    {
        const float fieldSize = 0.56f, lineWidth = 0.04f;
        var chalk = new Paving();
        for (int i = 0; i < fields.Length; i++)
        {
            float left = (fields[i].X - 0.5f) * fieldSize, front = fields[i].Z * fieldSize;
            chalk.Paint(Palette.White).Lay(left, front, left + fieldSize, front + fieldSize, -0.015f)
                .Paint(Palette.Mix(Palette.Doors[i % Palette.Doors.Length], Palette.White, 0.35f))
                    .Lay(left + lineWidth, front + lineWidth, left + fieldSize - lineWidth, front + fieldSize - lineWidth, -0.01f);
        }
        return chalk.Build();
    }
}
