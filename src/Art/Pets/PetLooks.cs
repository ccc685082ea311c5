/*
 * Pairs a breed with coat, markings and collar colours, in that order; Stray reuses the corgi's
 * breed, so only its colours set it apart.
 */
using static Quenvar.Art.PeopleColours;

namespace Quenvar.Art;

/// <summary>All pets of the town.</summary>
public static class PetLooks
{
    public static readonly PetLook
        Tabby = new(Breeds.Tabby, 0xF59A3C, Peach, Emerald),
        Tuxedo = new(Breeds.Tuxedo, 0x4A4A66, Palette.White, Golden),
        Corgi = new(Breeds.Corgi, 0xE39A4F, 0xFFF6EA, Scarlet),
        Fluffy = new(Breeds.Fluffy, 0xF3E9F4, 0xCDB8DC, Magenta),
        Stray = new(Breeds.Corgi, 0xB98A5E, 0xF6E3C8, 0x6F86B8);
}
