/*
 * Builds the garments from Pants to TShirt, plain and VIP, and checks that the ironed view has the
 * expected size and lies at height 0.
 */
using Quenvar.Art.Laundry;
using ClothItem = PlovikStudio.ArcadeIdleSystem.Items.ClothItem;

namespace Quenvar.Tests;

public class GarmentViewTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Folded_garments_lie_flat_and_fit_their_column(bool isVip)
    {
        using var world = new HeadlessWorld();
        for (var kind = ClothItem.Pants; kind <= ClothItem.TShirt; kind++)
        {
            var cloth = GarmentView.Build(Scenes.Create("garment"), kind, isVip);
            cloth.ChangeClothType(ClothType.Ironed, showsParticles: false);
            var box = cloth.ironed.Find<MeshView>()!.WorldBounds;
            // Rounding to one decimal leaves some play: a width of 0.46 still counts as 0.5.
            Assert.Equal((0.5f, 0.1f, 0.4f), (MathF.Round(box.Size.X, 1), MathF.Round(box.Size.Y, 1), MathF.Round(box.Size.Z, 1)));
            Assert.Equal(0, box.Min.Y, 0.01f);
        }
    }
}
