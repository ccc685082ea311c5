namespace Quenvar.Art;

/// <summary>A form of money that stands for a heap of the one before, with its top printed and bound or, for those under others, plain.</summary>
public readonly record struct MoneyBlock(MeshData PrintedModel, MeshData PlainModel);

/// <summary>Money one can take into the hand, and what it merges into. All blocks cover the same ground, three notes by three.</summary>
public static class MoneyModels
{
    /// <summary>Height of a note, and with it of a layer of nine.</summary>
    public const float NoteHeight = 0.06f;

    /// <summary>Notes that lie side by side, three by three.</summary>
    public const int NotesPerLayer = 9;

    public const float Width = 1.62f, Depth = 0.93f;

    const uint NoteGreen = 0x4CC26B, PaleGreen = 0xC9F5CF, DarkGreen = 0x2F9A57, DeepGreen = 0x3BAE62;

    public static readonly MeshData Note = Shape.Model(note => AddNote(note, 0, 0, 0, NoteGreen));

    public static readonly MeshData Coin = Shape.Model(coin => coin
        .Paint(Palette.Gold, 0.5f).At(0, 0.035f, 0).Cylinder(0.17f, 0.07f, 0.02f)
        .Paint(0xFFE38A, 0.5f).At(0, 0.067f, 0).Cylinder(0.11f, 0.02f, 0.01f));

    public static readonly MoneyBlock
        Little = new(Shape.Model(block => AddNoteLayer(block, 0)), Shape.Model(block => AddBrick(block, 0, NoteHeight, DeepGreen))),
        Medium = MakeBlock(AddPacks),
        Big = MakeBlock(AddCrate),
        Huge = MakeBlock(AddChest);

    /// <summary>Where the nth of nine notes lies.</summary>
    public static (float X, float Z) PlaceOf(int note) => ((note % 3 - 1) * Width / 3, (note / 3 - 1) * Depth / 3);

    static MoneyBlock MakeBlock(Func<Shape, float> body) =>
        new(Shape.Model(block => AddNoteLayer(block, body(block) - NoteHeight)), Shape.Model(block => body(block)));

    /// <summary>Draws five layers under yellow straps and returns their height.</summary>
    static float AddPacks(Shape block)
    {
        const float height = NoteHeight * 5;
        for (int i = 0; i < 3; i++)
        {
            float x = (i - 1) * Width / 3;
            block.Paint(i == 1 ? DarkGreen : DeepGreen).At(x, height / 2 - 0.01f, 0).Box(Width / 3 - 0.03f, height - 0.02f, Depth - 0.02f, 0.04f)
                .Paint(Palette.Yellow).At(x, height / 2 - 0.01f, 0).Box(0.1f, height - 0.01f, Depth, 0.02f);
        }
        return height;
    }

    /// <summary>Draws fifteen layers in a wooden crate and returns their height.</summary>
    static float AddCrate(Shape block)
    {
        const float height = NoteHeight * 15;
        AddBrick(block, 0, height - 0.02f, DeepGreen);
        for (int i = 0; i < 3; i++)
            block.Paint(i == 1 ? Palette.WoodLight : Palette.Wood).At(0, 0.14f + i * 0.27f, 0).Box(Width + 0.06f, 0.2f, Depth + 0.06f, 0.03f);
        foreach (int x in Sides.Both)
            foreach (int z in Sides.Both) block.Paint(Palette.WoodDark).At(x * Width / 2, 0.41f, z * Depth / 2).Box(0.14f, 0.8f, 0.14f, 0.03f);
        return height;
    }

    /// <summary>Draws a chest with golden edges and returns its height. It packs three crates into the room of one.</summary>
    static float AddChest(Shape block)
    {
        const float height = NoteHeight * 15;
        AddBrick(block, 0, height - 0.02f, DeepGreen);
        block.Paint(Palette.Violet).At(0, 0.4f, 0).Box(Width + 0.06f, 0.78f, Depth + 0.06f, 0.08f)
            .Paint(Palette.Gold, 0.5f).At(0, 0.76f, 0).Box(Width + 0.1f, 0.1f, Depth + 0.1f, 0.04f)
            .At(0, 0.07f, 0).Box(Width + 0.1f, 0.12f, Depth + 0.1f, 0.04f)
            .At(0, 0.46f, Depth / 2 + 0.04f).Box(0.3f, 0.3f, 0.06f, 0.04f);
        return height;
    }

    static void AddNoteLayer(Shape block, float y)
    {
        for (int i = 0; i < NotesPerLayer; i++)
        {
            var (x, z) = PlaceOf(i);
            AddNote(block, x, y, z, i % 2 == 0 ? NoteGreen : DeepGreen);
        }
    }

    static void AddBrick(Shape block, float y, float height, uint colour) =>
        block.Paint(colour).At(0, y + height / 2, 0).Box(Width - 0.04f, height, Depth - 0.03f, 0.02f);

    static void AddNote(Shape shape, float x, float y, float z, uint colour) => shape
        .Paint(colour).At(x, y + NoteHeight / 2, z).Box(0.5f, NoteHeight, 0.27f, 0.015f, 1)
        .Paint(PaleGreen).At(x, y + NoteHeight / 2, z).Box(0.13f, NoteHeight + 0.008f, 0.278f, 0.01f, 1);
}
