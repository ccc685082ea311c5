namespace Quenvar.Art;

/// <summary>One piece on the bones that carry it.</summary>
public readonly record struct WornGarmentPart(BoneModel Model, params Bone[] Bones);

/// <summary>Something to wear: parts that many garments share, in three colours of its own.</summary>
public sealed record WornGarment(BodySlot Slot, WornGarmentPart[] Parts, uint Main = Palette.White, uint Trim = Palette.White,
    uint Extra = Palette.White)
{
    /// <summary>The parts that show below a hat, where hair lies flat. Null for what looks the same there.</summary>
    public WornGarmentPart[]? PartsUnderHat { get; init; }

    /// <summary>Hides the glasses of whoever wears this: a mask leaves no room for them.</summary>
    public bool HidesGlasses { get; init; }

    /// <summary>A garment of one piece.</summary>
    public static WornGarment Of(BodySlot slot, Bone bone, Action<SoftShape> model) => new(slot, [new(new BoneModel(model), bone)]);

    /// <summary>The same garment in other colours.</summary>
    public WornGarment In(uint main, uint trim = Palette.White, uint extra = Palette.White) => this with { Main = main, Trim = trim, Extra = extra };
}
