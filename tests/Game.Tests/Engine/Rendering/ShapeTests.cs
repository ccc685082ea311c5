namespace Quenvar.Tests;

public sealed class ShapeTests
{
    [Fact]
    public void A_form_without_a_place_is_refused()
    {
        Assert.Throws<ArgumentException>(() => new Shape().Capsule(0.1f, 1, rings: 1));
        Assert.Throws<ArgumentException>(() => new Shape().Ball(float.NaN));
        Assert.Throws<ArgumentException>(() => new Shape().At(1 / 0f, 0, 0).Box(1, 1, 1));
    }
}
