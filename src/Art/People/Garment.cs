namespace Quenvar.Art;

/// <summary>One piece on the bones that carry it.</summary>
public readonly record struct GarmentPart(BoneModel Model, params Bone[] Bones);

/// <summary>Something to wear: parts that many garments share, in three colours of its own.</summary>
public sealed record Garment(BodySlot Slot, GarmentPart[] Parts, uint Main = 0xFFFFFF, uint Trim = 0xFFFFFF, uint Extra = 0xFFFFFF)
{
    /// <summary>Hair lies flat below a hat. Null for what looks the same there.</summary>
    public GarmentPart[]? PartsUnderHat { get; init; }

    /// <summary>A mask leaves no room for glasses.</summary>
    public bool HidesGlasses { get; init; }

    /// <summary>A garment of one piece.</summary>
    public static Garment Of(BodySlot slot, Bone bone, Action<SoftShape> model) => new(slot, [new(new BoneModel(model), bone)]);

    /// <summary>The same in other colours.</summary>
    public Garment In(uint main, uint trim = 0xFFFFFF, uint extra = 0xFFFFFF) => this with { Main = main, Trim = trim, Extra = extra };
}
