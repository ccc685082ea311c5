/*
 * Puts together small models from balls, boxes, lathed profiles, strokes and plates, anew at every
 * call and with no state kept between calls. Paint and At set the colour and the place for the
 * shapes after them, so the order within a chain matters. A method hands back an unbuilt Shape or
 * PlateShape where one modeller is enough, and an array of built meshes where it needs both kinds
 * or several pieces. Fronts look towards +z. At takes its angles in radians, while Arc takes its
 * two ends in turns, counted anticlockwise from +x. Icons calls the methods from the delegates
 * that it registers.
 */
using static Quenvar.Engine.Outline;

namespace Quenvar.Art;

/// <summary>The models behind the icons. Their size does not matter, the camera fits them; few parts and strong colours do.</summary>
public static class IconModels
{
    /// <summary>
    /// Public because Icons paints tickets and the star with them; a change here recolours those
    /// along with the models below.
    /// </summary>
    public const uint Gold = 0xFFC02E, Rose = 0xFF5470, Grape = 0x9A63F5;
    const uint PaleGold = 0xFFE070, Slate = 0x6F7EA8, Leaf = 0x45BE5F, Sky = 0x3FA2FF;
    const uint Snow = Palette.White, Night = 0x353A66, Wood = 0xA8632F;
    /// <summary>
    /// A quarter turn of pitch tips a lathed ring or a cylinder, which stands upright by itself, so
    /// that its round side looks to the front.
    /// </summary>
    const float DetailScale = Icons.DetailScale, QuarterTurnRadians = MathF.PI / 2;

    /// <summary>
    /// Three bands of eight sides, given as radius and height. Each band starts at the point where
    /// the one above ends, (0.74, 0.12) and then (0.36, -0.36), so the stone has no gap; move such
    /// a point in both places. It tapers to a tip 0.72 times the size below its middle, which at
    /// size 0.5 is 0.36.
    /// </summary>
    public static PlateShape MakeGem(float x, float y, float z, float size) => new PlateShape().At(x, y, z, 0, 0, 0, size)
        .Gem(8, 0x8DF0FF, 0x4FCBFF, (0, 0.36f), (0.46f, 0.36f), (0.74f, 0.12f))
        .Gem(8, 0x38B4FA, 0x1C8CEB, (0.74f, 0.12f), (0.36f, -0.36f))
        .Gem(8, 0x1577D6, 0x2F9DF2, (0.36f, -0.36f), (0, -0.72f));

    /// <summary>
    /// The two gems at the sides reach up to 0.74 * 0.75 = 0.555 from their middles, which lie 1
    /// apart, so they just run into each other and the heap looks close.
    /// </summary>
    public static MeshData[] MakeDiamonds() =>
    [
        MakeGem(-0.5f, 0, -0.1f, 0.75f).Build(), MakeGem(0.5f, 0.02f, -0.1f, 0.75f).Build(),
        MakeGem(0, 0.62f, -0.3f, 0.75f).Build(), MakeGem(0, -0.08f, 0.6f, 0.8f).Build(),
    ];

    /// <summary>
    /// The bites are half circles around the middles of the short sides. The right one runs from
    /// 0.25 to 0.75 turns, from (0.8, 0.14) through (0.66, 0) to (0.8, -0.14), and so cuts inwards;
    /// the left one passes through 0 turns for the same reason. A lower z lays a ticket behind
    /// others.
    /// </summary>
    public static PlateShape MakeTicket(uint colour, float rollRadians, float z = 0)
    {
        (float, float)[] bitten = [(-0.8f, 0.42f), (0.8f, 0.42f), .. Arc(0.8f, 0, 0.14f, 0.25f, 0.75f),
            (0.8f, -0.42f), (-0.8f, -0.42f), .. Arc(-0.8f, 0, 0.14f, -0.25f, 0.25f)];
        // The star gets the same roll as the ticket, or it would stand upright on a tilted one,
        // and lies 0.07 further forward, half of the ticket's thickness of 0.14.
        return new PlateShape().Paint(colour).At(0, 0, z, 0, 0, rollRadians).Plate(0.14f, 0.04f, 0.03f, bitten)
            .Paint(0xFFF2C4).At(0, 0, z + 0.07f, 0, 0, rollRadians).Plate(0.06f, 0.02f, 0.03f, Star(5, 0.3f, 0.16f));
    }

    /// <summary>
    /// The ring reaches down to 0.42 - 0.27 - 0.095 = 0.055, so the shaft, which begins at 0.1,
    /// starts within it and the two hold together. The two short strokes at the lower end are the
    /// bit.
    /// </summary>
    public static Shape MakeKey() => new Shape(DetailScale)
        .Paint(Gold).At(0, 0.42f, 0, 0, QuarterTurnRadians).Lathe(OutlineRing(0.27f, 0.095f))
        .Stroke(0.085f, 0, (0, 0.1f), (0, -0.7f))
        .Stroke(0.075f, 0, (0.02f, -0.66f), (0.26f, -0.66f))
        .Stroke(0.07f, 0, (0.02f, -0.4f), (0.2f, -0.4f));

    /// <summary>A golden crown with eight points.</summary>
    public static MeshData[] MakeCrown()
    {
        // Plates need a PlateShape and balls a Shape, so the loop fills two modellers side by side
        // and the crown comes out as two meshes.
        var (band, gems) = (new PlateShape(), new Shape(DetailScale));
        // An even number keeps the rose and blue gems alternating all the way round; with an odd
        // one, two of the same colour would meet where the circle closes.
        for (int i = 0; i < 8; i++)
        {
            // The half step turns the ring so that a joint between two plates, not a point, looks
            // straight to the front: the first plate stands at 22.5 degrees, the last at 337.5.
            float yawRadians = (i + 0.5f) * MathF.Tau / 8, x = MathF.Sin(yawRadians), z = MathF.Cos(yawRadians);
            // Eight flat plates at radius 0.9 need a width of 2 * 0.9 * tan(22.5°), about 0.75, to
            // close the ring. These are 0.8 wide, so neighbours overlap a little. More radius or
            // fewer points calls for wider plates.
            band.Paint(Gold).At(x * 0.9f, 0.76f, z * 0.9f, yawRadians, 0.12f)
                .Plate(0.16f, 0.06f, 0.05f, (-0.4f, -0.32f), (0.4f, -0.32f), (0.4f, 0.06f), (0, 0.56f), (-0.4f, 0.06f));
            // The upper ball sits at the tip of the plate, 0.76 + 0.56 = 1.32, and slightly
            // further out than the plate's foot because the plate leans outwards.
            gems.Paint(PaleGold).At(x * 0.98f, 1.34f, z * 0.98f).Ball(0.12f)
                .Paint(i % 2 == 0 ? Rose : Sky).At(x * 0.97f, 0.72f, z * 0.97f).Ball(0.13f);
        }
        return [band.Build(), gems.Build()];
    }

    /// <summary>A ring with a stroke through it: none of these.</summary>
    public static Shape MakeNoneSign() => new Shape(DetailScale)
        .Paint(0xB9C2DA).At(0, 0, 0, 0, QuarterTurnRadians).Lathe(OutlineRing(0.62f, 0.13f))
        .Stroke(0.13f, 0, (-0.44f, 0.44f), (0.44f, -0.44f));

    /// <summary>
    /// Of every four points of the outline two lie far out and two further in, so 32 points give
    /// eight teeth; the number has to stay a multiple of four. The dark disc has a radius of 0.27
    /// and the ring's inner edge is at 0.33 - 0.08 = 0.25, which hides the disc's rim.
    /// </summary>
    public static MeshData[] MakeGear() =>
    [
        new PlateShape().Paint(0x8C9CC6).Plate(0.34f, 0.08f, 0.07f, Polar(32, i => i % 4 < 2 ? 0.78f : 0.56f)).Build(),
        new Shape(DetailScale).Paint(0xE3E9F7).At(0, 0, 0.17f, 0, QuarterTurnRadians).Lathe(OutlineRing(0.33f, 0.08f))
            .Paint(Night).At(0, 0, 0.16f, 0, QuarterTurnRadians).Cylinder(0.27f, 0.05f).Build(),
    ];

    /// <summary>
    /// The horn's outline is the same above and below y = 0. Both waves share one centre and run
    /// 0.13 turns, about 47 degrees, up and down from +x, so they spread to the right of the horn.
    /// </summary>
    public static MeshData[] MakeSpeaker() =>
    [
        new PlateShape().Paint(Sky).Plate(0.42f, 0.1f, 0.1f, (-0.75f, 0.24f), (-0.42f, 0.24f),
            (0.05f, 0.62f), (0.05f, -0.62f), (-0.42f, -0.24f), (-0.75f, -0.24f)).Build(),
        new Shape(DetailScale).Paint(PaleGold).Stroke(0.075f, 0, Arc(0.02f, 0, 0.36f, -0.13f, 0.13f))
            .Stroke(0.075f, 0, Arc(0.02f, 0, 0.64f, -0.13f, 0.13f)).Build(),
    ];

    /// <summary>
    /// Each stem stands 0.18 to the right of the middle of its head. The beam is centred between
    /// the stems, (-0.24 + 0.52) / 2 = 0.14, and its tilt follows their ends, the right one being
    /// 0.14 higher.
    /// </summary>
    public static Shape MakeMusicNote() => new Shape(DetailScale)
        .Paint(Rose).At(-0.42f, -0.5f, 0, 0, 0, 0.3f).Ball(0.25f, 0.8f)
        .At(0.34f, -0.36f, 0, 0, 0, 0.3f).Ball(0.25f, 0.8f)
        .Stroke(0.075f, 0, (-0.24f, -0.46f), (-0.24f, 0.46f))
        .Stroke(0.075f, 0, (0.52f, -0.32f), (0.52f, 0.6f))
        .At(0.14f, 0.5f, 0, 0, 0, 0.18f).Box(0.88f, 0.26f, 0.17f, 0.07f);

    /// <summary>
    /// The display's front is at 0.075 + 0.03 = 0.105 and the body's at 0.09, so it stands out by
    /// 0.015 instead of sharing a surface with it. The arcs at both sides, around 0 and around half
    /// a turn, show it ringing.
    /// </summary>
    public static Shape MakePhone() => new Shape(DetailScale)
        .Paint(Night).Box(0.74f, 1.3f, 0.18f, 0.09f)
        .Paint(0x6FE0D2).At(0, 0.04f, 0.075f).Box(0.6f, 1.02f, 0.06f, 0.03f)
        .Paint(Snow).At(0, -0.55f, 0.09f).Ball(0.045f)
        .Paint(Gold).Stroke(0.055f, 0, Arc(0, 0, 0.66f, -0.08f, 0.08f))
        .Stroke(0.055f, 0, Arc(0, 0, 0.66f, 0.42f, 0.58f));

    /// <summary>
    /// Neck and foot overlap what they hold: the neck spans -0.58 to -0.3, while the frame ends at
    /// -0.34 and the foot begins at -0.53. Whoever moves one of them has to keep these overlaps.
    /// </summary>
    public static Shape MakeScreen() => new Shape(DetailScale)
        .Paint(Night).At(0, 0.16f, 0).Box(1.44f, 1, 0.18f, 0.09f)
        .Paint(0x6FE0D2).At(0, 0.16f, 0.075f).Box(1.24f, 0.8f, 0.06f, 0.03f)
        .Paint(Gold).At(0, -0.44f, 0).Box(0.2f, 0.28f, 0.14f, 0.04f)
        .At(0, -0.6f, 0).Box(0.7f, 0.14f, 0.36f, 0.06f);

    /// <summary>
    /// All three parts share the roll of 0.5, and their places are worked out along the tilted
    /// axes. The pale band lies (0.45, 0.24) from the head's middle, which is about 0.51 along the
    /// head and so at its end. Another roll needs new places too.
    /// </summary>
    public static Shape MakeHammer() => new Shape(DetailScale)
        .Paint(Wood).At(0, -0.2f, 0, 0, 0, 0.5f).Box(0.2f, 1.3f, 0.2f, 0.08f)
        .Paint(Rose).At(-0.28f, 0.42f, 0, 0, 0, 0.5f).Box(1, 0.44f, 0.44f, 0.12f)
        .Paint(PaleGold).At(0.17f, 0.66f, 0, 0, 0, 0.5f).Box(0.16f, 0.52f, 0.52f, 0.1f);

    /// <summary>
    /// The jaw runs clockwise through 0.74 of a turn and leaves about a quarter open at the upper
    /// right. The handle ends at (0.2, 0.27), about 0.34 from the jaw's centre and thus on its arc.
    /// The rose grip is thicker than the handle, so it covers it.
    /// </summary>
    public static Shape MakeWrench() => new Shape(DetailScale)
        .Paint(0x8C9CC6).Stroke(0.15f, 0, (-0.4f, -0.55f), (0.2f, 0.27f))
        .Stroke(0.14f, 0, Arc(0.4f, 0.54f, 0.34f, -0.02f, -0.76f))
        .Paint(Rose).Stroke(0.18f, 0, (-0.42f, -0.58f), (-0.16f, -0.22f));

    /// <summary>
    /// The paint's surface lies at 0.46 + 0.03 = 0.49, just under the rim at 0.5. The box at the
    /// front is paint that has run over the edge, and the wire handle springs from the can's widest
    /// radius, 0.56.
    /// </summary>
    public static Shape MakePaintCan() => new Shape(DetailScale)
        .Paint(0xE3E9F7).Lathe((0.5f, 0.5f), (0.56f, 0.46f), (0.52f, -0.5f), (0, -0.5f))
        .Paint(Grape).At(0, 0.46f, 0).Lathe((0, 0.03f), (0.5f, 0.03f))
        .At(0.3f, 0.3f, 0.44f).Box(0.24f, 0.5f, 0.12f, 0.05f)
        .Paint(Wood).At(0.1f, 0.9f, 0, 0, 0, -0.5f).Box(0.14f, 0.8f, 0.14f, 0.05f)
        .Paint(Night).Stroke(0.04f, 0, Arc(0, 0.5f, 0.56f, 0, 0.5f));

    /// <summary>
    /// The three pale bars lie at z = 0.3, half the basket's thickness of 0.6, and so on its front.
    /// They lean differently, to follow the slanted sides of the basket.
    /// </summary>
    public static MeshData[] MakeCart() =>
    [
        new PlateShape().Paint(Rose).Plate(0.6f, 0.1f, 0.1f, (-0.5f, 0.36f), (0.72f, 0.36f), (0.52f, -0.26f), (-0.34f, -0.26f)).Build(),
        new Shape(DetailScale).Paint(0xFFD5DB).Stroke(0.035f, 0.3f, (-0.12f, 0.2f), (-0.08f, -0.1f))
            .Stroke(0.035f, 0.3f, (0.13f, 0.2f), (0.12f, -0.1f))
            .Stroke(0.035f, 0.3f, (0.38f, 0.2f), (0.32f, -0.1f))
            .Paint(Slate).Stroke(0.07f, 0.08f, (-0.86f, 0.6f), (-0.6f, 0.58f), (-0.3f, -0.44f), (0.5f, -0.44f))
            .Paint(Night).At(-0.18f, -0.66f, 0.12f, 0, QuarterTurnRadians).Cylinder(0.15f, 0.2f, 0.05f)
            .At(0.4f, -0.66f, 0.12f, 0, QuarterTurnRadians).Cylinder(0.15f, 0.2f, 0.05f).Build(),
    ];

    public static PlateShape MakeShirt() => CutShirt(Sky).Paint(Snow).At(0, 0.02f, 0.19f).Plate(0.06f, 0.02f, 0.02f, Star(5, 0.22f, 0.11f));

    /// <summary>A shirt with the stains that dirty clothes have in the laundry.</summary>
    public static PlateShape MakeDirtyShirt() =>
        AddStains(CutShirt(Palette.Dirty), 0.19f, (0.16f, -0.3f, 0.24f), (-0.18f, 0.16f, 0.17f), (0.6f, 0.22f, 0.11f));

    /// <summary>
    /// Adds to the cloth it is given and returns that same object, so that it can end a chain. The
    /// z has to match the cloth's front, half its thickness: 0.19 for a shirt 0.36 thick, 0.31 for
    /// a shoe 0.6 thick.
    /// </summary>
    static PlateShape AddStains(PlateShape cloth, float z, params ReadOnlySpan<(float X, float Y, float Size)> stains)
    {
        cloth.Paint(0x8A6238);
        // Nine points whose inner radius is 90 percent of the outer one give an uneven blot, not a
        // star: a size of 0.24 goes in to 0.216 between the points.
        foreach (var (x, y, size) in stains) cloth.At(x, y, z).Plate(0.06f, 0.02f, 0.02f, Star(9, size, size * 0.9f));
        return cloth;
    }

    /// <summary>
    /// Clean and dirty shirts share this cut. The points run from the left of the collar round
    /// sleeve and hem to the right of it, mirrored about x = 0, and the last one dips to 0.46 for
    /// the neck. A change on one side has to be made on the other.
    /// </summary>
    static PlateShape CutShirt(uint colour) => new PlateShape().Paint(colour).Plate(
        0.36f, 0.14f, 0.09f, (-0.22f, 0.66f), (-0.48f, 0.62f), (-0.95f, 0.24f), (-0.72f, -0.08f), (-0.48f, 0.08f), (-0.48f, -0.7f),
        (0.48f, -0.7f), (0.48f, 0.08f), (0.72f, -0.08f), (0.95f, 0.24f), (0.48f, 0.62f), (0.22f, 0.66f), (0, 0.46f));

    /// <summary>
    /// The handles cover 0.3 turns to either side of straight left and straight right. Their ends
    /// come to 0.39 from the middle, inside the cup's wall, so no open end shows. The darker disc
    /// at 0.58 closes the cup below its rim.
    /// </summary>
    public static MeshData[] MakeTrophy() =>
    [
        new Shape(DetailScale).Paint(Gold)
            .Lathe((0.4f, 0.62f), (0.46f, 0.66f), (0.5f, 0.6f), (0.47f, 0.22f), (0.3f, -0.1f), (0.11f, -0.22f), (0.09f, -0.4f), (0.3f, -0.5f))
            .Stroke(0.06f, 0, Arc(-0.46f, 0.36f, 0.23f, 0.2f, 0.8f))
            .Stroke(0.06f, 0, Arc(0.46f, 0.36f, 0.23f, -0.3f, 0.3f))
            .Paint(0xC88A12).At(0, 0.58f, 0).Cylinder(0.42f, 0.04f)
            .Paint(0x7A4FCF).At(0, -0.62f, 0).Box(0.74f, 0.26f, 0.6f, 0.08f).Build(),
        new PlateShape().Paint(0xFFF3B8).At(0, 0.26f, 0.46f, 0, -0.12f).Plate(0.1f, 0.03f, 0.02f, Star(5, 0.21f, 0.1f)).Build(),
    ];

    /// <summary>A board with a list, two of its lines ticked.</summary>
    public static Shape MakeChecklist()
    {
        var board = new Shape(DetailScale).Paint(Wood).Box(1.12f, 1.42f, 0.14f, 0.09f)
            .Paint(Snow).At(0, -0.05f, 0.06f).Box(0.94f, 1.18f, 0.1f, 0.05f)
            .Paint(Gold).At(0, 0.66f, 0.1f).Box(0.5f, 0.2f, 0.2f, 0.06f);
        for (int i = 0; i < 3; i++)
        {
            // The lines lie at 0.3, -0.06 and -0.42.
            float y = 0.3f - 0.36f * i;
            // The last At goes back to the origin, since the tick's points below are given for the
            // whole board and not from the middle of this line.
            board.Paint(0xBCC6E0).At(0.14f, y, 0.12f).Box(0.46f, 0.1f, 0.06f, 0.03f).At(0, 0, 0);
            // The tick goes down by 0.09 and then up to 0.11 above the line's middle; the third
            // line gets an empty box in its place.
            if (i < 2) board.Paint(Leaf).Stroke(0.05f, 0.15f, (-0.37f, y), (-0.29f, y - 0.09f), (-0.15f, y + 0.11f));
            else board.Paint(0xD5DCEE).At(-0.26f, y, 0.12f).Box(0.18f, 0.18f, 0.06f, 0.04f);
        }
        return board;
    }

    /// <summary>
    /// The ribbons are 0.03 longer than the box and lid they cross, 1.03 on 1 and 1.19 on 1.16, so
    /// they stand out by 0.015 at each end. A Box without an At of its own lies where the one
    /// before it does. A caller may pass another detail for use outside the icons.
    /// </summary>
    public static Shape MakeGift(float detail = DetailScale) => new Shape(detail)
        .Paint(Rose).At(0, -0.15f, 0).Box(1, 0.8f, 1, 0.1f)
        .Paint(0xFF7A8F).At(0, 0.3f, 0).Box(1.16f, 0.26f, 1.16f, 0.09f)
        .Paint(PaleGold).At(0, -0.15f, 0).Box(0.22f, 0.82f, 1.03f, 0.03f)
        .Box(1.03f, 0.82f, 0.22f, 0.03f)
        .At(0, 0.3f, 0).Box(0.24f, 0.29f, 1.19f, 0.05f)
        .Box(1.19f, 0.29f, 0.24f, 0.05f)
        .At(-0.2f, 0.6f, 0, 0.4f, QuarterTurnRadians, 0.5f).Lathe(OutlineRing(0.16f, 0.085f))
        .At(0.2f, 0.6f, 0, 0.4f, QuarterTurnRadians, -0.5f).Lathe(OutlineRing(0.16f, 0.085f))
        .At(0, 0.5f, 0).Ball(0.12f);

    /// <summary>
    /// The shackle's legs go down to 0, while the body's top is at -0.25 + 0.41 = 0.16, so their
    /// ends are hidden in it. The keyhole's front, at 0.24, is just ahead of the body's at 0.23.
    /// </summary>
    public static Shape MakePadlock() => new Shape(DetailScale)
        .Paint(0xC6D0E6).Stroke(0.1f, 0, [(-0.3f, 0), .. Arc(0, 0.38f, 0.3f, 0.5f, 0), (0.3f, 0)])
        .Paint(Gold).At(0, -0.25f, 0).Box(1.02f, 0.82f, 0.46f, 0.14f)
        .Paint(0x8A5A12).At(0, -0.18f, 0.2f, 0, QuarterTurnRadians).Cylinder(0.12f, 0.08f)
        .At(0, -0.34f, 0.2f).Box(0.1f, 0.26f, 0.08f, 0.03f);

    /// <summary>
    /// The triangle is moved by 0.04 because its centre of gravity lies at (-0.22 + 0.32 - 0.22) /
    /// 3 = -0.04; this brings it to the middle of the screen.
    /// </summary>
    public static MeshData[] MakeVideo() =>
    [
        new Shape(DetailScale).Paint(Snow).Box(1.3f, 1, 0.3f, 0.14f)
            .Paint(Sky).At(0, 0, 0.08f).Box(1.12f, 0.82f, 0.2f, 0.08f).Build(),
        new PlateShape().Paint(Snow).At(0.04f, 0, 0.22f).Plate(0.14f, 0.04f, 0.08f, (-0.22f, 0.3f), (0.32f, 0), (-0.22f, -0.3f)).Build(),
    ];

    public static Shape MakeHand()
    {
        var hand = new Shape(DetailScale).Paint(Snow).At(0.04f, -0.22f, 0).Box(0.74f, 0.66f, 0.34f, 0.16f)
            .Stroke(0.135f, 0.04f, (-0.2f, 0), (-0.2f, 0.66f))
            .Stroke(0.12f, 0.06f, (-0.3f, -0.3f), (-0.52f, 0.02f));
        // The folded fingers stand 0.19 apart and each ends 0.04 lower than the last, at 0.12,
        // 0.08 and 0.04. The two shades alternate so that neighbours can be told apart, beginning
        // with the darker one next to the white stretched finger.
        for (int i = 0; i < 3; i++)
            hand.Paint(i % 2 == 0 ? 0xE9EEFAu : Snow).Stroke(0.115f, 0.12f, (0.04f + i * 0.19f, -0.12f), (0.04f + i * 0.19f, 0.12f - i * 0.04f));
        return hand.Paint(Sky).At(0.05f, -0.66f, 0).Box(0.72f, 0.24f, 0.42f, 0.1f);
    }

    /// <summary>
    /// The points follow the edge in order: upper tip, left corner, notch, lower tip, right corner,
    /// notch. Swapping two would make the outline cross itself.
    /// </summary>
    public static PlateShape MakeBolt() => new PlateShape()
        .Paint(Gold).Plate(0.36f, 0.06f, 0.1f, (0.16f, 0.85f), (-0.5f, -0.1f), (-0.08f, -0.1f), (-0.2f, -0.85f), (0.5f, 0.2f), (0.08f, 0.2f));

    /// <summary>A cup on its saucer.</summary>
    public static Shape MakeTeacup() => new Shape(DetailScale)
        .Paint(Snow).At(0, -0.5f, 0).Lathe((0, 0.06f), (0.5f, 0.08f), (0.86f, 0.2f), (0.88f, 0.15f), (0.5f, -0.04f), (0, -0.04f))
        .Paint(Rose).At(0, -0.4f, 0).Lathe((0.52f, 0.72f), (0.58f, 0.74f), (0.56f, 0.4f), (0.42f, 0.1f), (0.24f, 0), (0, 0))
        .Stroke(0.07f, 0, Arc(0.54f, 0, 0.22f, 0.25f, -0.25f))
        .Paint(0xB9683A).At(0, 0.2f, 0).Lathe((0, 0), (0.54f, 0));

    /// <summary>
    /// The button's own At drops the pitch, so it stands upright, and its foot at 0.74 - 0.08 =
    /// 0.66 meets the edge of the case. The hands lie at 0.19, in front of the face, which ends at
    /// 0.17.
    /// </summary>
    public static Shape MakeClock() => new Shape(DetailScale)
        .Paint(Rose).At(0, 0, 0, 0, QuarterTurnRadians).Cylinder(0.66f, 0.3f, 0.09f)
        .At(0, 0.74f, 0).Cylinder(0.12f, 0.16f)
        .Paint(Snow).At(0, 0, 0.13f, 0, QuarterTurnRadians).Cylinder(0.52f, 0.08f)
        .Paint(Night).Stroke(0.05f, 0.19f, (0, 0), (0, 0.32f))
        .Stroke(0.05f, 0.19f, (0, 0), (0.2f, -0.1f));

    public static PlateShape MakeShoe() => CutShoe(Rose);

    public static PlateShape MakeDirtyShoe() =>
        AddStains(CutShoe(Palette.Dirty), 0.31f, (-0.55f, 0.08f, 0.2f), (0.34f, -0.12f, 0.15f), (-0.2f, 0.3f, 0.11f));

    /// <summary>
    /// Only the upper takes the colour; lining, sole, toe cap and laces keep theirs, on the dirty
    /// shoe as well.
    /// </summary>
    static PlateShape CutShoe(uint colour)
    {
        // The thicknesses set what stands out: the sole with 0.68 goes beyond the toe cap with
        // 0.64 and the upper with 0.6, while the lining with 0.5 shows only above the opening.
        var shoe = new PlateShape()
            .Paint(colour).Plate(0.6f, 0.16f, 0.12f, (-0.84f, -0.3f), (-0.84f, 0.5f), (-0.3f, 0.56f), (0.05f, 0.12f), (0.62f, 0), (0.86f, -0.3f))
            .Paint(0xFFD5DB).At(-0.5f, 0.46f, 0).Plate(0.5f, 0.08f, 0.06f, (-0.26f, -0.06f), (-0.26f, 0.12f), (0.22f, 0.16f), (0.26f, -0.06f))
            .Paint(Snow).At(0, -0.4f, 0).Plate(0.68f, 0.1f, 0.1f, (-0.92f, 0.13f), (0.96f, 0.13f), (0.9f, -0.13f), (-0.9f, -0.13f))
            .At(0.66f, -0.2f, 0).Plate(0.64f, 0.1f, 0.1f, (-0.2f, 0.18f), (0.1f, 0.14f), (0.28f, -0.1f), (-0.2f, -0.1f));
        // The laces take the white set for the sole and lie at 0.3, the front of the upper.
        foreach (float x in new[] { -0.28f, -0.08f })
            shoe.At(x, -0.04f, 0.3f, 0, 0, -0.5f).Plate(0.06f, 0.02f, 0.03f, (-0.05f, 0.18f), (0.05f, 0.18f), (0.05f, -0.18f), (-0.05f, -0.18f));
        return shoe;
    }

    public static Shape MakeShoeBoxes()
    {
        var boxes = new Shape(DetailScale);
        for (int i = 0; i < 3; i++)
        {
            uint lid = i % 2 == 0 ? Rose : 0x12A59B;
            // The boxes are turned by -0.2, 0 and 0.2 and the middle one is shifted by 0.06, for
            // an untidy stack. A lid's top is 0.19 above its box's middle and the next box starts
            // at 0.21, so a step below 0.34 would push them into each other.
            boxes.Paint(Snow).At(i % 2 * 0.06f, i * 0.36f, 0, i * 0.2f - 0.2f).Box(1.1f, 0.3f, 0.7f, 0.04f)
                .Paint(lid).At(i % 2 * 0.06f, i * 0.36f + 0.13f, 0, i * 0.2f - 0.2f).Box(1.16f, 0.12f, 0.76f, 0.04f);
        }
        return boxes;
    }

    public static Shape MakeMap()
    {
        var map = new Shape(DetailScale);
        // The outer panels turn one way and the middle one the other, which makes the folds.
        // Turned by 0.35, a panel 0.52 wide still spans about 0.49, more than the step of 0.45, so
        // no gap opens.
        for (int i = 0; i < 3; i++)
            map.Paint(i == 1 ? 0xFFF4D6u : 0xFFE9B8u).At(i * 0.45f - 0.45f, 0, 0, i == 1 ? -0.35f : 0.35f).Box(0.52f, 1, 0.08f, 0.03f);
        // Half a turn of pitch stands the cone on its tip, at 0.12 - 0.2 = -0.08, with its wide
        // end inside the ball: a pin beside the end of the route.
        return map.Paint(Leaf).Stroke(0.04f, 0.13f, (-0.5f, -0.28f), (-0.32f, -0.05f), (-0.06f, -0.1f))
            .Paint(Rose).At(0.22f, 0.32f, 0.2f).Ball(0.2f)
            .At(0.22f, 0.12f, 0.2f, 0, MathF.PI).Lathe((0, 0.2f), (0.15f, -0.1f))
            .Paint(Snow).At(0.22f, 0.34f, 0.38f).Ball(0.07f);
    }

    /// <summary>
    /// The lid leans back behind the body, leaving the top free for the gems that Icons lays there.
    /// The body is a solid box, so they sink into it with their tips.
    /// </summary>
    public static Shape MakeChest() => new Shape(DetailScale)
        .Paint(Wood).At(0, -0.2f, 0).Box(1.4f, 0.7f, 0.9f, 0.09f)
        .At(0, 0.5f, -0.5f, 0, -0.5f).Box(1.4f, 0.7f, 0.2f, 0.09f)
        .Paint(Gold).At(-0.5f, -0.2f, 0).Box(0.16f, 0.74f, 0.95f, 0.04f)
        .At(0.5f, -0.2f, 0).Box(0.16f, 0.74f, 0.95f, 0.04f)
        .At(0, 0.1f, 0.42f).Box(0.3f, 0.3f, 0.12f, 0.05f);

    /// <summary>A round bottle of soap; what is in it shows.</summary>
    public static MeshData[] MakeBottle(uint soap) =>
    [
        new Shape(DetailScale)
            .Paint(soap, 0.6f).Lathe((0.2f, 0.6f), (0.24f, 0.44f), (0.5f, 0.28f), (0.58f, 0.08f), (0.58f, -0.76f), (0.5f, -0.86f), (0, -0.86f))
            .Paint(Gold).At(0, 0.7f, 0).Cylinder(0.3f, 0.3f, 0.08f)
            .Paint(Snow).At(0, -0.3f, 0).Lathe((0.56f, 0.28f), (0.6f, 0.26f), (0.6f, -0.26f), (0.56f, -0.28f)).Build(),
        new PlateShape().Paint(Sky).At(0, -0.3f, 0.6f).Plate(0.06f, 0.02f, 0.02f, Polar(18, _ => 0.2f))
            .Paint(Snow).At(-0.06f, -0.24f, 0.64f).Plate(0.04f, 0.01f, 0.01f, Polar(12, _ => 0.05f)).Build(),
    ];

    public static Shape MakeCarpet() => MakeRolledCarpet(0x5CC9EE, 0x2390F2, Rose);

    public static Shape MakeGoldenCarpet() => MakeRolledCarpet(Gold, 0xF29A1F, 0xF29A1F);

    static Shape MakeRolledCarpet(uint cloth, uint core, uint band)
    {
        var roll = new Shape(DetailScale).Paint(cloth).At(0, 0, 0, 0, 0, QuarterTurnRadians).Cylinder(0.34f, 1.7f, 0.06f);
        foreach (float x in new[] { -0.62f, 0.62f }) roll.Paint(Snow).At(x, 0, 0, 0, 0, QuarterTurnRadians).Cylinder(0.36f, 0.16f, 0.03f);
        // A smaller disc is set further out, 0.86, 0.868 and 0.876, as it would otherwise be
        // hidden in the larger one. Together they show the rolled layers, at the right end only.
        foreach (var (radius, colour) in new[] { (0.28f, Snow), (0.2f, core), (0.12f, Snow) })
            roll.Paint(colour).At(0.86f + (0.28f - radius) * 0.1f, 0, 0, 0, 0, QuarterTurnRadians).Cylinder(radius, 0.05f, 0.01f);
        return roll.Paint(band).At(0, 0, 0, 0, 0, QuarterTurnRadians).Cylinder(0.37f, 0.14f, 0.03f);
    }

    /// <summary>Three steps with the ranks on them.</summary>
    public static Shape MakePodium()
    {
        var podium = new Shape(DetailScale);
        // Placing a block at half its height stands it on y = 0, whatever the height. The digit is
        // measured from the top, 0.3 below it, and lies at 0.36, just ahead of the front at 0.35.
        foreach (var (x, height, colour, rank) in new[] { (0f, 1.1f, Gold, 1), (-0.72f, 0.8f, 0xC9D3E6u, 2), (0.72f, 0.58f, 0xE39A5Cu, 3) })
            podium.Paint(colour).At(x, height / 2, 0).Box(0.7f, height, 0.7f, 0.08f)
                .Paint(Snow).Stroke(0.05f, 0.36f, OutlineDigit(rank, x, height - 0.3f, 0.17f));
        return podium;
    }

    /// <summary>A coin on a band, with the rank that it stands for.</summary>
    public static MeshData[] MakeMedal(uint colour, int rank)
    {
        (float, float)[] band = [(-0.2f, 0.5f), (0.2f, 0.5f), (0.2f, -0.5f), (-0.2f, -0.5f)];
        // The second ribbon lies 0.04 behind the first where they cross, and the ring and the
        // digit lie in front of the coin. OutlineDigit draws a 5 for whatever is not 1 to 4, so
        // the rank has to stay within 1 to 5.
        return
        [
            new PlateShape().Paint(Rose).At(-0.26f, 0.62f, -0.1f, 0, 0, 0.42f).Plate(0.12f, 0.04f, 0.03f, band)
                .Paint(0xD93A58).At(0.26f, 0.62f, -0.14f, 0, 0, -0.42f).Plate(0.12f, 0.04f, 0.03f, band).Build(),
            new Shape(DetailScale).Paint(colour).At(0, -0.18f, 0, 0, QuarterTurnRadians).Cylinder(0.68f, 0.2f, 0.08f)
                .At(0, -0.18f, 0.1f, 0, QuarterTurnRadians).Lathe(OutlineRing(0.55f, 0.07f))
                .Paint(Snow).Stroke(0.085f, 0.14f, OutlineDigit(rank, 0, -0.18f, 0.28f)).Build(),
        ];
    }

    /// <summary>The strokes of a number from 1 to 5, so far to each side of its middle.</summary>
    static (float, float)[] OutlineDigit(int number, float x, float y, float size)
    {
        (float X, float Y)[] strokes = number switch
        {
            1 => [(-0.45f, 0.6f), (0.1f, 1), (0.1f, -1)],
            2 => [.. Arc(0, 0.45f, 0.58f, 0.45f, -0.1f), (-0.6f, -1), (0.65f, -1)],
            3 => [.. Arc(0, 0.5f, 0.52f, 0.42f, -0.25f), .. Arc(0, -0.5f, 0.56f, 0.25f, -0.42f)],
            4 => [(0.3f, -1), (0.3f, 1), (-0.65f, -0.35f), (0.7f, -0.35f)],
            _ => [(0.55f, 1), (-0.45f, 1), (-0.5f, 0.15f), .. Arc(0, -0.4f, 0.6f, 0.3f, -0.4f)],
        };
        // The strokes above are drawn in a field from -1 to 1 in height, so a digit is twice its
        // size tall. On the podium's first step, with y 0.8 and size 0.17, the 1 runs from 0.63 to
        // 0.97.
        return [.. strokes.Select(point => (x + point.X * size, y + point.Y * size))];
    }

    /// <summary>The profile of a ring for Lathe, closed.</summary>
    static (float, float)[] OutlineRing(float radius, float thickness) => [.. Arc(radius, 0, thickness, 1, 0, 12)];
}
