/*
 * Dresses the yard's workers once, as outfits shared by whoever shows them. Dress makes three of
 * the five from a plain worker; the repairer and the engineer start from their own figures in
 * Cast.
 */
namespace Quenvar.Art.CarWash;

/// <summary>Those who work in the yard, in the colours of their parts of it.</summary>
public static class YardCrew
{
    const uint Washing = 0x35A7F2, Repair = 0xFF9A3D, Barriers = 0x2FAE66, Rest = 0x9B7BEA;

    public static readonly Outfit
        Washer = Dress(1, Washing).With(YardTools.Lance),
        Repairer = Cast.Mechanic.With(Wardrobe.Overall.In(Repair, 0x3B5B92))
            .With(Wardrobe.Trousers.In(Repair)).With(Accessories.Cap.In(Repair, 0xFFFFFF)),
        PaperCarrier = Dress(3, Rest),
        Engineer = Cast.Engineer(4),
        BarrierKeeper = Dress(0, Barriers);

    /// <summary>
    /// One colour goes into uniform, cap and sneakers.
    /// </summary>
    static Outfit Dress(int person, uint colour) =>
        Cast.Worker(person).With(Wardrobe.Uniform.In(0xFFFFFF, colour, colour))
            .With(Accessories.Cap.In(colour, 0xFFFFFF)).With(Wardrobe.Sneakers.In(colour));
}
