/*
 * Checks that a shape answers too few rings, NaN and infinity with an ArgumentException.
 */
namespace Quenvar.Tests;

public sealed class ShapeTests
{
    [Fact]
    public void Shapes_with_impossible_numbers_are_refused()
    {
        Assert.Throws<ArgumentException>(() => new Shape().Capsule(0.1f, 1, rings: 1));
        Assert.Throws<ArgumentException>(() => new Shape().Ball(float.NaN));
        // Float division by zero gives infinity and throws nothing itself.
        Assert.Throws<ArgumentException>(() => new Shape().At(1 / 0f, 0, 0).Box(1, 1, 1));
    }
}
