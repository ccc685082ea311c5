/*
 * Names the four shoe looks; ShoeModels indexes its colours by their order.
 */
namespace Quenvar.Art.Laundry;

public enum ShoeCut { Sneaker, Clog, Boot, Slipper }
