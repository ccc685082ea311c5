/*
 * Holds the rides as shared models with their floating height and load place, and picks or places
 * them. The models are drawn once by the Add methods, which bend or shape hulls, functions from a
 * position around and down a body to a point, before the shape covers them with a surface. Of
 * turns the player's choice into a ride, and Put sets its model under a parent. AddCarpet also
 * serves the worn carpet, whose height is counted from the hips instead of the ground.
 */
using static Quenvar.Engine.HullShapes;

namespace Quenvar.Art;

/// <summary>What the player can ride.</summary>
public static class Rides
{
    public static readonly Ride
        Hoverboard = new(SoftShape.Model(AddHoverboard, stands: false), 0.26f, new(0, 0.03f, -0.46f)),
        Broom = new(SoftShape.Model(AddBroom, stands: false), 0.32f, new(0, 0.25f, -0.66f)),
        Carpet = new(SoftShape.Model(static shape => AddCarpet(shape, HoldingPoses.CarpetHeight, 1.7f), stands: false), 0.03f,
            new(0, HoldingPoses.CarpetHeight + 0.02f, -0.55f));

    /// <summary>A flying carpet to be worn, a little shorter, for somebody who never leaves it.</summary>
    public static readonly WornGarment WornCarpet = WornGarment.Of(BodySlot.Bag, Bone.Hips, static shape =>
        AddCarpet(shape, HoldingPoses.CarpetHeight - Skeleton.HipHeight, 1.3f));

    /// <summary>
    /// None has no case of its own and gives the carpet, so a caller that means no ride must check
    /// for it first.
    /// </summary>
    public static Ride Of(RideableRewardedType type) => type switch
    {
        RideableRewardedType.Hoverboard => Hoverboard, RideableRewardedType.Broom => Broom, _ => Carpet,
    };

    /// <summary>Adds the model of a ride below its rider or, waiting to be taken, on a place of its own.</summary>
    public static SceneObject Put(SceneObject parent, Ride ride)
    {
        var put = parent.Put(ride.Model, name: "Ride");
        // The trail starts behind the rider, above the origin for the broom and below it for the
        // hoverboard; the carpet has none.
        if (ride != Carpet) put.AddEmpty("Trail", new(0, ride == Broom ? 0.2f : -0.1f, -0.5f)).AddStream(ParticleLooks.Gleam, 5, flows: true);
        return put;
    }

    /// <summary>Draws a hoverboard: both ends are turned up, and two discs of light carry it.</summary>
    static void AddHoverboard(SoftShape shape)
    {
        // Deck and grip go through the same Curl, so the grip follows the deck where it rises.
        Hull deck = Ball(0.44f, 0.07f, 1.16f, 3), grip = Ball(0.34f, 0.03f, 0.86f, 3.4f);
        shape.Paint(Palette.Violet, 0.6f).At(0, -0.04f, 0).Cover((around, down) => Curl(deck(around, down)), 6, 28) // deck
            .Paint(Palette.Yellow).At(0, -0.012f, 0).Cover((around, down) => Curl(grip(around, down)), 4, 24); // grip
        foreach (int end in Sides.Both)
            shape.Paint(Palette.White).At(0, -0.09f, end * 0.33f).Blob(0.32f, 0.08f, 0.32f, 2.6f)
                .Paint(0x7CF0FF, glow: 0.8f).At(0, -0.125f, end * 0.33f).Blob(0.26f, 0.07f, 0.26f, 2.4f); // light

        // Lifts by the fourth power of the distance from the middle: 0.11 at the tips, where z =
        // 0.58 is half the deck's length, but only 0.007 halfway there, so the rider stands on a
        // nearly flat part.
        static Vector3 Curl(Vector3 point) => point + Vector3.UnitY * (MathF.Pow(MathF.Abs(point.Z) / 0.58f, 4) * 0.11f);
    }

    static void AddBroom(SoftShape shape)
    {
        const float pitchRadians = 0.42f;
        // The left matrix applies first: the broom is pitched about its origin, which raises the
        // front and lowers the straw, and then lifted.
        var transform = Matrix4x4.CreateRotationX(-pitchRadians) * Matrix4x4.CreateTranslation(0, 0.37f, 0);
        // Lofted along y and later turned so that y runs along the stick. Its top at 0.16 comes to
        // z = -0.34 and covers the stick's end at -0.42.
        Hull straw = Lofted(2.3f, new(0.16f, 0, 0), new(0.14f, 0.06f, 0.05f), new(0, 0.085f, 0.07f), new(-0.2f, 0.16f, 0.11f),
            new(-0.44f, 0.19f, 0.12f), new(-0.5f, 0, 0));
        shape.At(transform).Paint(Palette.WoodDark)
            .Tube(0.032f, isClosed: false, new(0, 0, -0.42f), new(0, 0, 0), new(0, 0.02f, 0.4f), new(0, 0.08f, 0.66f))
            .At(Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateTranslation(0, 0, -0.5f) * transform).Paint(0xF6C45A)
                .Cover((around, down) => straw(around, down) * Tufts(around), 8, 36)
            // String with a bow.
            .Paint(Palette.Rose).Tube(0.026f, isClosed: true, new(0.1f, 0, 0), new(0, 0, 0.085f), new(-0.1f, 0, 0), new(0, 0, -0.085f));
        foreach (int side in Sides.Both)
            shape.At(Matrix4x4.CreateRotationZ(side * 0.5f) * Matrix4x4.CreateTranslation(side * 0.075f, 0.1f, -0.5f) * transform)
                .Blob(0.15f, 0.09f, 0.07f, 2.4f);

        // Scales width and depth between 0.91 and 1.09 and leaves the length alone. Nine whole
        // waves close without a seam, and the 36 steps around give each wave four, enough to catch
        // crest and trough; 18 would meet only zeros.
        static Vector3 Tufts(float around)
        {
            float wide = 1 + 0.09f * MathF.Sin(around * MathF.Tau * 9);
            return new(wide, 1, wide);
        }
    }

    /// <summary>Draws a flying carpet, through which waves run from front to back.</summary>
    /// <param name="height">Height of the rider's seat.</param>
    public static void AddCarpet(SoftShape shape, float height, float length)
    {
        const float width = 1.16f;
        Hull diamond = Ball(0.44f, 0.05f, 0.26f, 1.2f);
        AddLayer(1, 0, Palette.Teal);
        AddLayer(0.88f, 0.02f, Palette.Cream);
        AddLayer(0.8f, 0.03f, Palette.Dirty);
        // No place is set here, so the diamonds use the one left by the last AddLayer. The offset
        // is added before Wave, which makes them bend with the cloth beneath.
        foreach (int end in Sides.Both)
            shape.Paint(0xFFC93A).Cover((around, down) => Wave(diamond(around, down) + new Vector3(0, 0.06f, end * 0.265f * length)), 4, 12);
        for (int i = 0; i < 7; i++)
            foreach (int end in Sides.Both)
            {
                // The tassels have places of their own, so Wave is asked for the cloth's edge
                // there and the height is added by hand.
                var at = Wave(new((i - 3) * width / 7.4f, 0, end * length / 2));
                shape.Paint(0xFFE08A).At(at.X, height + at.Y - 0.07f, at.Z + end * 0.03f, 0, end * -1.1f).Cover(Ball(0.085f, 0.2f, 0.075f), 3, 6);
            }

        // Insets the sides by as much as the ends: with a length of 1.7, size 0.88 leaves a border
        // of 0.102 all round. The clamps flatten the round section into a slab 0.05 thick.
        void AddLayer(float size, float lift, uint colour)
        {
            shape.At(0, height - 0.05f, 0).Paint(colour, 0.1f).Cover((around, down) =>
            {
                // Even rows from end to end, so that the waves are smooth.
                float along = (down * 2 - 1) * length * size / 2, across = (width - (1 - size) * length) / 2, turnRadians = around * MathF.Tau;
                float x = Math.Clamp(MathF.Sin(turnRadians) * 1.3f, -1, 1) * across, y = Math.Clamp(MathF.Cos(turnRadians) * 3, -1, 1) * 0.025f;
                return Wave(new(x, y, along)) + new Vector3(0, lift, 0);
            }, 14, 12);
        }

        // The wave fades to nothing at z = 0, which keeps the seat level, and is full from about
        // 0.58 outwards. The second term raises the long edges by 0.04 at x = 0.58.
        static Vector3 Wave(Vector3 point) => point + Vector3.UnitY
            * (MathF.Sin(point.Z * 4.6f + 0.6f) * 0.06f * MathF.Min(1, point.Z * point.Z * 3) + point.X * point.X * 0.12f);
    }
}
