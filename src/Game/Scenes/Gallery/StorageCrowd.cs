/*
 * Puts a heavy load on the storages: a grid of them, half filled, among which carriers move items
 * at random. The carriers share one list, and whichever starts first fills the empty storages, so
 * the others find them filled.
 */
using PlovikStudio.ArcadeIdleSystem.Storages;
using PlovikStudio.Managers;
using Quenvar.Art.Laundry;
using Quenvar.Content;
using Quenvar.Engine;
using Quenvar.Places;

namespace Quenvar.Gallery;

/// <summary>Forty storages that hold two thousand garments, and sixty hands that move them about: what the flow of items costs.</summary>
public static class StorageCrowd
{
    const int Storages = 40, Carriers = 60, ItemsEach = 50, Columns = 8;
    const float Spacing = 4;

    public static IEnumerable<float> Build(SceneRoot scene)
    {
        GameManager.configs = new();
        var storages = new List<Storage>();
        for (int i = 0; i < Storages; i++)
        {
            // Whole division gives the row and its remainder the column: storage 10 stands in
            // column 2 of row 1, at 8 and 4.
            var place = Scenes.Create("Storage", build: made => made.LocalPosition = new(i % Columns * Spacing, 0, i / Columns * Spacing));
            // Room for 100 with 50 inside leaves space for arrivals.
            storages.Add(StorageProps.Add<InputStorage>(place, WorkTable.Build(place, 3, 3, 0xFFC94D), Currencies.CleanCloth, ItemsEach * 2, new(2, 2)));
        }
        yield return 0.5f;
        Scenes.Create("Carriers", build: made =>
        {
            for (int i = 0; i < Carriers; i++) made.Add<GalleryCarrier>(carrier => (carrier.Storages, carrier.Filled) = (storages, ItemsEach));
        });
    }
}
