namespace Quenvar.Art;

public enum BodySlot { Body, Hair, HairTop, Beard, Top, Bottom, Shoes, Hat, Glasses, Necklace, Back, Tool, Bag }

/// <summary>A model that sits on a bone, made when first worn. The colour of the skin is <see cref="Dye.Skin"/>.</summary>
public sealed class BoneModel(Action<SoftShape> model)
{
    readonly Lazy<MeshData> _mesh = new(() => SoftShape.Model(model, stands: false));

    /// <summary>From any thread.</summary>
    public MeshData Mesh => _mesh.Value;
}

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
