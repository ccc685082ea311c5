/*
 * Puts outfits together from a skin, a build and garments that other classes share. In gives a
 * shared garment one person's colours, for the dyes Main, Trim and Extra; a piece with fixed
 * colours, such as the medal, is taken as it is. The super worker has no list of his own: With
 * adds cape, medal and boots to an ordinary worker.
 */
using static Quenvar.Art.PeopleColours;

namespace Quenvar.Art;

/// <summary>Those who come for a while: three VIPs, who never take off their sunglasses, a slapper and a super worker.</summary>
public static class SpecialPeopleOutfits
{
    /// <summary>
    /// Has to stand above SuperWorker, which reads it while the static fields are set from top to
    /// bottom. The collar sits on the chest, the sheet on a bone of its own, so that it can move
    /// apart from the trunk.
    /// </summary>
    static readonly WornGarment Cape = new(BodySlot.Back,
    [
        new(new BoneModel(shape =>
            shape.Paint(Dye.Main).At(0, 0.4f, -0.02f).Tube(0.05f, isClosed: false, new(0.15f, -0.03f, 0.15f), new(0.21f, 0, 0.02f),
            new(0.14f, 0.03f, -0.12f), new(-0.14f, 0.03f, -0.12f), new(-0.21f, 0, 0.02f), new(-0.15f, -0.03f, 0.15f))), Bone.Chest),
        new(new BoneModel(shape => shape
            .Paint(Dye.Main).Loft(3, new(0.04f, 0, 0), new(0.02f, 0.18f, 0.03f), new(-0.25f, 0.25f, 0.035f, -0.02f),
                new(-0.55f, 0.33f, 0.04f, -0.05f), new(-0.58f, 0, 0, -0.05f))
            .Paint(Dye.Trim).At(0, -0.28f, -0.075f, MathF.PI).Blob(0.22f, 0.22f, 0.05f, 1.2f)), Bone.Cape),
    ]);

    /// <summary>
    /// The gown has nothing in Dye.Trim, so its second colour is passed by name as extra; without
    /// the name it would go to a dye that the gown lacks.
    /// </summary>
    public static readonly Outfit
        Maverick = new(RosySkin, new BodyBuild(1.06f, 1),
            Faces.Grinning.In(0xB8862E), Faces.WavyHair.In(0xF0BE4E),
            Accessories.Sunglasses.In(Palette.White), Clothes.Jacket.In(0x18B8A8, Golden, Palette.White), Accessories.BowTie.In(0xFF6F96),
            Clothes.Trousers.In(Palette.White), Clothes.Shoes.In(0x18B8A8)),
        Starlet = new(BrownSkin, new BodyBuild(1.04f, 0.92f),
            Faces.RedLips.In(BlackHair), Faces.WavyHair.In(0x4A2A2E), Faces.Locks.In(0x4A2A2E),
            Accessories.Sunglasses.In(Raspberry), Clothes.DressTop.In(Golden, 0xFFF3C2), Clothes.Gown.In(Golden, extra: 0xFFF3C2),
            Clothes.Shoes.In(Raspberry), Accessories.Boa.In(0xFF8FC0)),
        Headliner = new(DarkSkin, new BodyBuild(1.08f, 1),
            Faces.Grinning.In(BlackHair), Faces.CroppedHair.In(BlackHair),
            Accessories.Sunglasses.In(Raspberry), Accessories.Headphones.In(Golden, 0x7A4FD0), Clothes.Hoodie.In(0x7A4FD0, Golden),
            Clothes.Trousers.In(Palette.White), Clothes.Sneakers.In(Golden)),
        Slapper = new(FairSkin, new BodyBuild(1.02f, 1.2f),
            Faces.Grinning.In(0xC85A22), Faces.CroppedHair.In(GingerHair),
            Accessories.Beanie.In(Palette.Violet, Sunny), Clothes.Hoodie.In(Palette.Teal, Palette.White),
            Clothes.Shorts.In(Palette.Violet, Palette.White), Clothes.Sneakers.In(Sunny), GloveModels.HandOnStick);

    /// <summary>A worker of the house with a cape and a golden star.</summary>
    public static readonly Outfit SuperWorker =
        Townspeople.MakeWorker(1).With(Cape.In(Palette.Violet, 0xFFC93A)).With(Accessories.Medal).With(Clothes.Boots.In(Palette.Violet, 0xFFC93A));
}
