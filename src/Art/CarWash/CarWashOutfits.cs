/*
 * Composes the yard's outfits from base people of Townspeople and garments tinted per part of the
 * yard. MakeWorker gives three of them the same cut in different colours; the repairer and
 * engineer take other bases.
 */
using static Quenvar.Art.PeopleColours;

namespace Quenvar.Art.CarWash;

/// <summary>Those who work in the yard, in the colours of their parts of it.</summary>
public static class CarWashOutfits
{
    /// <summary>
    /// Emerald has to be a compile-time constant, because a const here is set from it.
    /// </summary>
    const uint WashingColour = 0x35A7F2, RepairColour = 0xFF9A3D, BarrierColour = Emerald, ToiletColour = 0x9B7BEA;

    public static readonly Outfit
        Washer = MakeWorker(1, WashingColour).With(CarWashTools.Lance),
        Repairer = Townspeople.Mechanic.With(Clothes.Overall.In(RepairColour, Denim))
            .With(Clothes.Trousers.In(RepairColour)).With(Accessories.Beanie.In(RepairColour, Palette.White)),
        PaperCarrier = MakeWorker(3, ToiletColour),
        Engineer = Townspeople.MakeEngineer(4),
        BarrierKeeper = MakeWorker(0, BarrierColour);

    /// <summary>
    /// Later calls work on the outfit the earlier ones return, so Washer can still add its lance to
    /// the result.
    /// </summary>
    static Outfit MakeWorker(int person, uint colour) =>
        Townspeople.MakeWorker(person).With(Clothes.Uniform.In(Palette.White, colour, colour))
            .With(Accessories.Visor.In(colour, Palette.White)).With(Clothes.Sneakers.In(colour));
}
