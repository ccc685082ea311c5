/*
 * Dresses five figures for the yard by putting tinted garments over base outfits from Townspeople.
 * Washer, paper carrier and barrier keeper go through Dress, while repairer and engineer start
 * from townspeople of their own trade.
 */
namespace Quenvar.Art.CarWash;

/// <summary>Those who work in the yard, in the colours of their parts of it.</summary>
public static class CarWashCrew
{
    const uint Washing = 0x35A7F2, Repair = 0xFF9A3D, Barriers = 0x2FAE66, Rest = 0x9B7BEA;

    public static readonly Outfit
        Washer = Dress(1, Washing).With(CarWashTools.Lance),
        Repairer = Townspeople.Mechanic.With(Clothes.Overall.In(Repair, 0x3B5B92))
            .With(Clothes.Trousers.In(Repair)).With(Accessories.Cap.In(Repair, 0xFFFFFF)),
        PaperCarrier = Dress(3, Rest),
        Engineer = Townspeople.Engineer(4),
        BarrierKeeper = Dress(0, Barriers);

    /// <summary>
    /// The part's colour goes to the uniform's last two places, the cap's first and the sneakers.
    /// </summary>
    static Outfit Dress(int person, uint colour) =>
        Townspeople.Worker(person).With(Clothes.Uniform.In(0xFFFFFF, colour, colour))
            .With(Accessories.Cap.In(colour, 0xFFFFFF)).With(Clothes.Sneakers.In(colour));
}
