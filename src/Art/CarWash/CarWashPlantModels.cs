namespace Quenvar.Art.CarWash;

/// <summary>What grows between the lanes and grazes on the hills.</summary>
public static class CarWashPlantModels
{
    /// <summary>A wooden box of plants between two lanes, along z.</summary>
    public static readonly MeshData PlantBox = Shape.Model(box =>
    {
        box.Paint(Palette.White).At(0, 0.2f, 0).Box(0.66f, 0.4f, 1.1f, 0.1f);
        for (int i = 0; i < 3; i++)
            box.Paint(i == 1 ? Palette.LeafLight : Palette.Leaf, 0.1f).At(0, 0.46f, i * 0.32f - 0.32f).Ball(0.27f, 0.9f, 4, 8)
                .Paint(Palette.Blossoms[i], 0).At(0.04f, 0.7f, i * 0.32f - 0.36f).Ball(0.09f, 0.8f, 3, 5);
    });

    /// <summary>A sheep that grazes towards +x.</summary>
    public static readonly MeshData Sheep = Shape.Model(sheep =>
    {
        foreach (int end in Sides.Both)
            foreach (int side in Sides.Both) sheep.Paint(Palette.Ink).At(end * 0.26f, 0.18f, side * 0.17f).Lathe((0.07f, 0.2f), (0.07f, -0.2f));
        sheep.Paint(0xFFFAF2, 0).At(0, 0.62f, 0).Ball(0.5f, 0.84f, 5, 9) // wool
            .At(-0.34f, 0.66f, 0).Ball(0.34f, 1, 4, 7)
            .At(0.3f, 0.76f, 0).Ball(0.32f, 1, 4, 7)
            .Paint(Palette.Ink).At(0.66f, 0.66f, 0).Ball(0.2f, 1.2f, 4, 7) // head
            .Paint(0xFFFAF2, 0).At(0.6f, 0.9f, 0).Ball(0.15f, 0.8f, 3, 6); // its curls
    });
}
