/*
 * Builds tops, trousers, skirts and shoes from a stock of shared models, each tied to its bones by
 * MakeTop, MakeSkirt or MakeShoes. A model draws a closed hull and lays patches on it; around is a
 * share of a turn from the middle of the front, down goes from 0 at the top to 1 at the bottom,
 * and the patch with the larger lift covers the other. Models are drawn when first asked for, but
 * the garments take the model objects at once, so the fields of the parts must stand above the
 * garments that use them. Without IsFine the small details are left out.
 */
using static Quenvar.Engine.HullShapes;
using static System.MathF;

namespace Quenvar.Art;

/// <summary>Tops, trousers, skirts and shoes. Parts are shared; an item is a set of parts in colours of its own.</summary>
public static class Clothes
{
    /// <summary>The trunk; all tops are this hull with padded patches on it.</summary>
    public static readonly Hull Trunk = Lofted(2.5f, new(0.47f, 0, 0), new(0.455f, 0.09f, 0.085f), new(0.41f, 0.17f, 0.13f),
        new(0.3f, 0.225f, 0.165f), new(0.14f, 0.222f, 0.172f), new(0, 0.212f, 0.17f), new(-0.085f, 0.2f, 0.165f), new(-0.1f, 0, 0));

    /// <summary>
    /// Narrower than Trunk at the waist: 0.165 to either side at a height of 0.14, against 0.222.
    /// </summary>
    static readonly Hull Bodice = Lofted(2.2f, new(0.47f, 0, 0), new(0.455f, 0.085f, 0.08f), new(0.41f, 0.155f, 0.12f), new(0.3f, 0.2f, 0.16f, 0.01f),
        new(0.14f, 0.165f, 0.14f), new(0, 0.175f, 0.15f), new(-0.085f, 0.19f, 0.16f), new(-0.1f, 0, 0));

    static readonly BoneModel TeeTrunk = new(shape =>
    {
        AddShirt(shape, Dye.Main);
        AddCollar(shape, Dye.Trim);
    });

    static readonly BoneModel TankTrunk = new(shape =>
    {
        // The shirt in the colour of the skin serves as the bare chest; the cloth goes on top.
        AddShirt(shape, Dye.Skin);
        shape.Paint(Dye.Main).Patch(Trunk, 0.016f, 0, 1, 0.4f, 0.99f);
        // Straps run down to 0.48, below the upper edge of the cloth at 0.4, so no gap opens.
        // Adding 0.5 to the turn moves a strap to the back.
        foreach (int side in Sides.Both)
            shape.Patch(Trunk, 0.016f, side * 0.09f - 0.03f, side * 0.09f + 0.03f, 0.16f, 0.48f) // straps at the front, then at the back
                .Patch(Trunk, 0.016f, 0.5f + side * 0.09f - 0.03f, 0.5f + side * 0.09f + 0.03f, 0.16f, 0.48f);
    });

    static readonly BoneModel StripedTrunk = new(shape =>
    {
        AddShirt(shape, Dye.Main);
        AddCollar(shape, Dye.Main);
        // Four stripes, starting at 0.36, 0.53, 0.7 and 0.87; the last ends at 0.95.
        for (float down = 0.36f; down < 0.9f; down += 0.17f) shape.Paint(Dye.Trim).Patch(Trunk, 0.008f, 0, 1, down, down + 0.08f);
    });

    static readonly BoneModel ApronTrunk = new(shape =>
    {
        AddShirt(shape, Dye.Main);
        AddCollar(shape, Dye.Trim);
        // The bib is lifted by 0.02 and the band by 0.014, so the band passes beneath it and shows
        // only at the sides and the back.
        shape.Paint(Dye.Extra).Patch(Trunk, 0.02f, -0.15f, 0.15f, 0.42f, 0.96f) // bib
            .Patch(Trunk, 0.014f, 0, 1, 0.63f, 0.7f); // its band
        if (!shape.IsFine) return;
        foreach (int side in Sides.Both)
            shape.At(side * 0.075f, 0.09f, -0.205f, 0, 0, side * 0.35f).Blob(0.14f, 0.085f, 0.05f) // bow at the back
                .At(side * 0.045f, 0.01f, -0.2f, 0, 0, side * 0.3f).Blob(0.05f, 0.15f, 0.03f);
        // Each disc is smaller and lifted further than the one before, which leaves a white rim
        // round the bubble.
        shape.Paint(Palette.White).On(Trunk, 0, 0.52f, 0, 0.018f).Blob(0.12f, 0.12f, 0.02f) // badge with a bubble
            .Paint(0x6FD3F2, 0.45f).On(Trunk, 0, 0.52f, 0, 0.026f).Blob(0.085f, 0.085f, 0.02f)
            .Paint(Palette.White).On(Trunk, -0.012f, 0.505f, 0, 0.036f).Blob(0.026f, 0.026f, 0.01f);
    });

    static readonly BoneModel OpenTrunk = new(shape =>
    {
        AddShirt(shape, Dye.Extra);
        AddCollar(shape, Dye.Extra);
        // Runs from 0.045 round the back to 0.955, which leaves a gap in front where the shirt in
        // Dye.Extra shows.
        shape.Paint(Dye.Main).Patch(Trunk, 0.026f, 0.045f, 0.955f, 0.2f, 0.97f);
        if (!shape.IsFine) return;
        shape.Paint(Dye.Main, 0.9f).Patch(Trunk, 0.042f, 0.06f, 0.94f, 0.16f, 0.27f); // lapels
        // The lift equals that of the jacket and -0.068 is just beyond its edge at -0.045, so the
        // buttons sit on the jacket and not on the shirt.
        AddButtons(shape, 0xF7F2E8, -0.068f, 0.026f);
    });

    static readonly BoneModel HoodieTrunk = new(shape =>
    {
        AddShirt(shape, Dye.Main);
        // The hood lies as a closed ring round the neck, tilted.
        shape.At(0, 0.43f, -0.045f, 0, -0.25f).Tube(0.06f, isClosed: true, new(0, 0, 0.13f), new(0.16f, 0, 0.02f), new(0.12f, 0, -0.13f),
            new(-0.12f, 0, -0.13f), new(-0.16f, 0, 0.02f));
        // The place has to return to the origin first, or the pocket would be moved and tilted
        // with the hood.
        shape.At(0, 0, 0).Paint(Dye.Main, 0.9f).Patch(Trunk, 0.02f, -0.1f, 0.1f, 0.65f, 0.86f); // pocket
        if (shape.IsFine) foreach (int side in Sides.Both) shape.Paint(Dye.Trim).At(side * 0.045f, 0.3f, 0.175f).Limb(0.012f, 0.09f, 0.014f);
    });

    static readonly BoneModel OverallTrunk = new(shape =>
    {
        AddShirt(shape, Dye.Main);
        AddCollar(shape, Dye.Trim);
        shape.Paint(Dye.Trim).Patch(Trunk, 0.016f, 0, 1, 0.74f, 0.81f); // belt
        if (!shape.IsFine) return;
        shape.Paint(0xE8EDF5, 0.45f).On(Trunk, 0, 0.5f, 0, 0.004f).Blob(0.02f, 0.24f, 0.016f); // zip
        shape.Paint(Palette.White).On(Trunk, 0.075f, 0.42f).Blob(0.1f, 0.055f, 0.02f, 4) // name
            .Paint(Dye.Main, 0.85f).On(Trunk, -0.075f, 0.44f).Blob(0.1f, 0.09f, 0.02f, 4); // pocket
    });

    static readonly BoneModel DungareeTrunk = new(shape =>
    {
        AddShirt(shape, Dye.Main);
        AddCollar(shape, Dye.Main);
        // Bib and waist overlap between 0.68 and 0.75, with the bib lifted further.
        shape.Paint(Dye.Extra).Patch(Trunk, 0.018f, 0, 1, 0.68f, 0.99f) // waist
            .Patch(Trunk, 0.022f, -0.1f, 0.1f, 0.42f, 0.75f); // bib
        foreach (int side in Sides.Both)
        {
            // In front the straps end under the bib, at 0.5. There is no bib at the back, so there
            // they go on to 0.75, into the waist.
            shape.Patch(Trunk, 0.018f, side * 0.088f - 0.022f, side * 0.088f + 0.022f, 0.2f, 0.5f)
                .Patch(Trunk, 0.018f, 0.5f + side * 0.08f - 0.022f, 0.5f + side * 0.08f + 0.022f, 0.2f, 0.75f);
            // The button changes place and paint, so both are set back for the straps of the other
            // side.
            if (shape.IsFine)
                shape.Paint(0xFFD23F, 0.45f).On(Trunk, side * 0.075f, 0.45f, 0, 0.026f).Blob(0.045f, 0.045f, 0.02f) // buttons
                    .At(0, 0, 0).Paint(Dye.Extra);
        }
    });

    static readonly BoneModel CheckedTrunk = new(shape =>
    {
        AddShirt(shape, Dye.Main);
        AddCollar(shape, Dye.Main);
        if (!shape.IsFine) return;
        // The horizontal stripes are lifted by 0.005 and the vertical ones by 0.007, so that they
        // don't share a surface where they cross.
        for (float down = 0.35f; down < 0.95f; down += 0.17f) shape.Paint(Dye.Trim).Patch(Trunk, 0.005f, 0, 1, down, down + 0.045f);
        // The shift of 0.045 leaves the middle of the front free for the buttons: the nearest
        // stripes begin at 0.045 and end at 0.945.
        for (int i = 0; i < 8; i++) shape.Patch(Trunk, 0.007f, i / 8f + 0.045f, i / 8f + 0.07f, 0.26f, 0.98f);
        AddButtons(shape, Palette.White);
    });

    static readonly BoneModel DressTrunk = new(shape =>
    {
        // Covers the slimmer Bodice itself, as AddShirt would draw Trunk. What the dress leaves
        // free stays skin.
        shape.Paint(Dye.Skin).Cover(Bodice, 12, 18);
        shape.Paint(Dye.Main).Patch(Bodice, 0.018f, 0, 1, 0.36f, 1)
            .Paint(Dye.Trim).Patch(Bodice, 0.03f, 0, 1, 0.58f, 0.67f); // belt
        foreach (int side in Sides.Both)
            // Straps at the front, then at the back.
            shape.Paint(Dye.Main).Patch(Bodice, 0.016f, side * 0.09f - 0.018f, side * 0.09f + 0.018f, 0.2f, 0.45f)
                .Patch(Bodice, 0.016f, 0.5f + side * 0.09f - 0.018f, 0.5f + side * 0.09f + 0.018f, 0.2f, 0.45f);
    });

    static readonly BoneModel RobeTrunk = new(shape =>
    {
        AddShirt(shape, Dye.Extra);
        shape.Paint(Dye.Main).Patch(Trunk, 0.03f, 0.05f, 0.95f, 0.2f, 0.99f);
        // The trimmings reach over both edges of the open robe at 0.05 and 0.95 and hide them. The
        // belt is lifted furthest and runs across them.
        shape.Paint(Dye.Trim).Patch(Trunk, 0.045f, 0.04f, 0.085f, 0.2f, 0.99f) // trimmings
            .Patch(Trunk, 0.045f, -0.085f, -0.04f, 0.2f, 0.99f);
        shape.Paint(0xF2B632, 0.7f).Patch(Trunk, 0.05f, 0, 1, 0.68f, 0.77f) // belt
            .On(Trunk, 0, 0.725f, 0, 0.05f).Blob(0.13f, 0.1f, 0.03f, 3); // its buckle
    });

    static readonly BoneModel ShortSleeve = new(shape =>
    {
        // The fine sleeve turns inward at its lower edge, from 0.092 to 0.06, and the arm comes
        // out of it. The coarse one is a single limb without skin.
        if (shape.IsFine)
            shape.Paint(Dye.Main).Loft(2, new(0.085f, 0, 0), new(0.05f, 0.075f, 0.075f), new(-0.05f, 0.088f, 0.088f), new(-0.13f, 0.092f, 0.092f),
                new(-0.135f, 0.06f, 0.06f), new(-0.13f, 0, 0))
                .Paint(Dye.Skin).At(0, -0.1f, 0).Limb(0.058f, 0.1f, 0.056f);
        else shape.Paint(Dye.Main).Limb(0.08f, 0.14f, 0.09f, 0.5f);
    });

    /// <summary>
    /// Limb takes the upper radius, the length and the lower radius. The arm ends with the 0.056 at
    /// which the forearm starts, so the elbow has no step; keep such pairs equal.
    /// </summary>
    static readonly BoneModel BareArm = new(shape => shape.Paint(Dye.Skin).Limb(0.066f, 0.2f, 0.056f));
    static readonly BoneModel BareForearm = new(shape => shape.Paint(Dye.Skin).Limb(0.056f, 0.18f, 0.05f));
    static readonly BoneModel LongSleeve = new(shape => shape.Paint(Dye.Main).Limb(0.08f, 0.2f, 0.072f));

    /// <summary>
    /// Starts with the 0.072 at which LongSleeve ends. Half of 0.155 is a little more than the
    /// sleeve's 0.07, so the trim stands out.
    /// </summary>
    static readonly BoneModel Cuff = new(shape => shape
        .Paint(Dye.Main).Limb(0.072f, 0.13f, 0.07f)
        .Paint(Dye.Trim).At(0, -0.155f, 0).Blob(0.155f, 0.07f, 0.155f, 3));

    /// <summary>
    /// Sleeves in Dye.Extra, like the shirt of OpenTrunk: this is what makes a waistcoat out of the
    /// trunk that the jacket uses too.
    /// </summary>
    static readonly BoneModel ShirtSleeve = new(shape => shape.Paint(Dye.Extra).Limb(0.08f, 0.2f, 0.07f));

    static readonly BoneModel ShirtCuff = new(shape => shape
        .Paint(Dye.Extra).Limb(0.07f, 0.13f, 0.07f)
        .At(0, -0.155f, 0).Blob(0.15f, 0.06f, 0.15f, 3));

    static readonly BoneModel RobeCuff = new(shape => shape
        .Paint(Dye.Main).Limb(0.08f, 0.1f, 0.085f)
        .Paint(Dye.Trim).At(0, -0.15f, 0).Blob(0.21f, 0.09f, 0.21f, 2.6f));

    public static readonly WornGarment
        Tee = MakeTop(TeeTrunk, ShortSleeve, BareForearm), Striped = MakeTop(StripedTrunk, ShortSleeve, BareForearm),
        Uniform = MakeTop(ApronTrunk, ShortSleeve, BareForearm), Jacket = MakeTop(OpenTrunk, LongSleeve, Cuff),
        Waistcoat = MakeTop(OpenTrunk, ShirtSleeve, ShirtCuff), Hoodie = MakeTop(HoodieTrunk, LongSleeve, Cuff),
        Overall = MakeTop(OverallTrunk, LongSleeve, Cuff), DungareeShirt = MakeTop(DungareeTrunk, ShortSleeve, BareForearm),
        Checked = MakeTop(CheckedTrunk, LongSleeve, Cuff), DressTop = MakeTop(DressTrunk, BareArm, BareForearm),
        Singlet = MakeTop(TankTrunk, BareArm, BareForearm), LongStriped = MakeTop(StripedTrunk, LongSleeve, Cuff),
        Robe = MakeTop(RobeTrunk, LongSleeve, RobeCuff);

    /// <summary>
    /// Fills the place between the trunk and both thighs.
    /// </summary>
    static readonly BoneModel Seat = new(shape => shape.Paint(Dye.Main)
        .Loft(2.4f, new(0.06f, 0, 0), new(0.04f, 0.17f, 0.14f), new(-0.03f, 0.2f, 0.16f),
            new(-0.09f, 0.17f, 0.14f), new(-0.13f, 0, 0)), throwsShadow: false);

    static readonly BoneModel Thigh = new(shape => shape.Paint(Dye.Main).Limb(0.098f, 0.22f, 0.092f));
    static readonly BoneModel Shin = new(shape => shape.Paint(Dye.Main).Limb(0.092f, 0.18f, 0.101f, 0.25f));

    /// <summary>
    /// The last two rows have the same height, which closes the leg with a flat underside; the skin
    /// begins above it and comes out below.
    /// </summary>
    static readonly BoneModel ShortsThigh = new(shape => shape
        .Paint(Dye.Main).Loft(2, new(0.1f, 0, 0), new(0.06f, 0.085f, 0.085f), new(-0.08f, 0.11f, 0.11f), new(-0.19f, 0.115f, 0.115f),
            new(-0.19f, 0, 0))
        .Paint(Dye.Skin).At(0, -0.15f, 0).Limb(0.07f, 0.07f, 0.068f));

    /// <summary>
    /// The sock is a second limb, 0.068 wide where the leg has narrowed, so it lies over the skin.
    /// </summary>
    static readonly BoneModel Calf = new(shape => shape
        .Paint(Dye.Skin).Limb(0.068f, 0.2f, 0.058f)
        .Paint(Dye.Trim).At(0, -0.14f, 0).Limb(0.068f, 0.06f, 0.066f));

    static readonly BoneModel BareThigh = new(shape => shape.Paint(Dye.Skin).Limb(0.08f, 0.22f, 0.07f));
    static readonly BoneModel BareCalf = new(shape => shape.Paint(Dye.Skin).Limb(0.07f, 0.2f, 0.06f));
    /// <summary>
    /// The measures of the bare leg in Dye.Trim, so stockings get a colour apart from the skirt and
    /// its stripe.
    /// </summary>
    static readonly BoneModel StockingThigh = new(shape => shape.Paint(Dye.Trim).Limb(0.08f, 0.22f, 0.07f));
    static readonly BoneModel StockingCalf = new(shape => shape.Paint(Dye.Trim).Limb(0.07f, 0.2f, 0.06f));

    public static readonly WornGarment Trousers = new(BodySlot.Bottom,
        [new(Seat, Bone.Hips), new(Thigh, Bone.LeftThigh, Bone.RightThigh), new(Shin, Bone.LeftShin, Bone.RightShin)]);

    public static readonly WornGarment Shorts = new(BodySlot.Bottom,
        [new(Seat, Bone.Hips), new(ShortsThigh, Bone.LeftThigh, Bone.RightThigh), new(Calf, Bone.LeftShin, Bone.RightShin)]);

    /// <summary>
    /// The numbers are length, width at the hem and depth of the folds. Only the first skirt has
    /// its hem in Dye.Main and therefore no stripe.
    /// </summary>
    public static readonly WornGarment Skirt = MakeSkirt(MakeSkirtModel(0.24f, 0.29f, 0.04f, Dye.Main), BareThigh, BareCalf),
        LongSkirt = MakeSkirt(MakeSkirtModel(0.34f, 0.27f, 0.02f, Dye.Extra), StockingThigh, StockingCalf),
        Gown = MakeSkirt(MakeSkirtModel(0.46f, 0.36f, 0.05f, Dye.Extra, 0.45f), BareThigh, BareCalf),
        RobeSkirt = MakeSkirt(MakeSkirtModel(0.4f, 0.3f, 0.02f, Dye.Extra), StockingThigh, StockingCalf);

    static readonly BoneModel Sneaker = new(shape =>
    {
        // The fourth number moves a row forward: the ankle stays over the bone while the toes
        // reach out in front.
        shape.Paint(Dye.Main).Loft(2.4f, new(0.06f, 0, 0, -0.01f), new(0.05f, 0.07f, 0.075f, -0.01f), new(0, 0.095f, 0.13f, 0.035f),
            new(-0.06f, 0.108f, 0.172f, 0.06f), new(-0.09f, 0, 0, 0.06f));
        // The sole is 0.116 wide against 0.108 for the shoe and so stands out all round.
        if (shape.IsFine)
            shape.Paint(Dye.Trim).Loft(2.4f, new(-0.045f, 0, 0, 0.06f), new(-0.05f, 0.108f, 0.178f, 0.06f),
                new(-0.08f, 0.116f, 0.184f, 0.06f), new(-0.1f, 0.108f, 0.174f, 0.06f), new(-0.1f, 0, 0, 0.06f));
    });

    static readonly BoneModel Shoe = new(shape => shape
        .Paint(Dye.Main, 1, 0.7f).Loft(2.3f, new(0.03f, 0, 0, -0.01f), new(0.02f, 0.065f, 0.07f, -0.01f), new(-0.03f, 0.09f, 0.14f, 0.045f),
            new(-0.08f, 0.1f, 0.17f, 0.06f), new(-0.1f, 0.094f, 0.16f, 0.06f), new(-0.1f, 0, 0, 0.06f)));

    /// <summary>
    /// Starts 0.13 above the bone with a radius of 0.105, just more than the 0.101 at the end of a
    /// trouser leg, which therefore goes into the boot.
    /// </summary>
    static readonly BoneModel Boot = new(shape => shape
        .Paint(Dye.Main).Loft(2.3f, new(0.13f, 0, 0), new(0.125f, 0.105f, 0.105f), new(0.09f, 0.118f, 0.118f), new(0.02f, 0.11f, 0.13f, 0.02f),
            new(-0.05f, 0.115f, 0.175f, 0.058f), new(-0.08f, 0, 0, 0.06f))
        .Paint(Dye.Trim).At(0, -0.075f, 0.055f).Blob(0.24f, 0.05f, 0.37f, 3.2f));

    public static readonly WornGarment Sneakers = MakeShoes(Sneaker), Shoes = MakeShoes(Shoe), Boots = MakeShoes(Boot);

    /// <summary>
    /// Sets its own place and paint, so it does not depend on earlier calls, and leaves both in
    /// force for what follows.
    /// </summary>
    static void AddShirt(SoftShape shape, Dye dye) => shape.At(0, 0, 0).Paint(dye).Cover(Trunk, 11, 16);

    static void AddCollar(SoftShape shape, Dye dye)
    {
        // Place and paint are set even if no collar is drawn, so that later steps find the same
        // state at either level of detail.
        shape.At(0, 0, 0).Paint(dye);
        if (shape.IsFine) shape.Patch(Trunk, 0.022f, 0, 1, 0.14f, 0.26f);
    }

    /// <summary>
    /// Buttons go down from 0.4 in steps of 0.15. The test for IsFine is in here, so callers need
    /// none.
    /// </summary>
    static void AddButtons(SoftShape shape, uint colour, float around = 0, float lift = 0.01f)
    {
        if (shape.IsFine)
            for (float down = 0.4f; down < 0.85f; down += 0.15f) shape.Paint(colour, 0.45f)
                .On(Trunk, around, down, 0, lift).Blob(0.038f, 0.038f, 0.024f);
    }

    /// <summary>
    /// One model serves both arms, and one both forearms, so left and right share their meshes.
    /// </summary>
    static WornGarment MakeTop(BoneModel trunk, BoneModel arm, BoneModel forearm) =>
        new(BodySlot.Top, [new(trunk, Bone.Chest), new(arm, Bone.LeftArm, Bone.RightArm), new(forearm, Bone.LeftForearm, Bone.RightForearm)]);

    static BoneModel MakeSkirtModel(float length, float flare, float folds, Dye hem, float shine = 0.22f) => new(shape =>
    {
        // The width covers 60 percent of the way to the flare at 55 percent of the length: 0.262
        // for the short skirt. The last row lies 0.03 above the hem and closes the underside as a
        // hollow.
        var cut = Lofted(2.1f, new(0.1f, 0, 0), new(0.085f, 0.185f, 0.16f), new(0, 0.215f, 0.19f),
            new(-length * 0.55f, float.Lerp(0.22f, flare, 0.6f), float.Lerp(0.2f, flare, 0.6f)), new(-length, flare, flare),
            new(-length - 0.01f, flare * 0.9f, flare * 0.9f), new(-length + 0.03f, 0, 0));
        // Nine folds widen and narrow the skirt but leave heights alone. The square of down keeps
        // the waist smooth: folds of 0.04 give 4 percent at the bottom and 1 percent halfway.
        Hull folded = (around, down) => cut(around, down)
            * (new Vector3(1, 0, 1) * (1 + folds * Sin(around * Tau * 9) * down * down) + Vector3.UnitY);
        shape.Paint(Dye.Main, 1, shine).Cover(folded, 14, 36);
        // The stripe follows the cut without folds. Its lift of 0.022 is more than the folds stick
        // out at that height, so they don't break through.
        if (hem != Dye.Main) shape.Paint(hem).Patch(cut, 0.022f, 0, 1, 0.58f, 0.69f);
    });

    /// <summary>
    /// The skirt hangs on a bone of its own and the legs on theirs, so it does not split when they
    /// move.
    /// </summary>
    static WornGarment MakeSkirt(BoneModel skirt, BoneModel thigh, BoneModel calf) => new(BodySlot.Bottom,
        [new(skirt, Bone.Skirt), new(thigh, Bone.LeftThigh, Bone.RightThigh), new(calf, Bone.LeftShin, Bone.RightShin)]);

    static WornGarment MakeShoes(BoneModel shoe) => new(BodySlot.Shoes, [new(shoe, Bone.LeftFoot, Bone.RightFoot)]);
}
