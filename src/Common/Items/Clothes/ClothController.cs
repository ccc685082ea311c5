namespace PlovikStudio.ArcadeIdleSystem.Items;

/// <summary>Chooses which garment a piece of cloth shows, and how. Sits beside the piece; machines and rails change the look.</summary>
public sealed class ClothController : Component
{
    public List<ClothModel> clothes = [];
    public ClothModel? currentCloth;

    /// <summary>Cut and colour, which the garment keeps whatever is done to it. Set on another piece, the garment goes on there.</summary>
    public (ClothItem Cut, int Colour) Garment
    {
        get
        {
            if (currentCloth == null) InitCurrentCloth(ClothItem.None);
            return (currentCloth!.clothItem, currentCloth.Colour);
        }
        set
        {
            InitCurrentCloth(value.Cut);
            currentCloth!.Colour = value.Colour;
        }
    }

    protected override void OnEnable()
    {
        if (currentCloth == null) InitCurrentCloth(ClothItem.None);
    }

    /// <summary>Shows the garment of that kind, or a random one for none.</summary>
    public void InitCurrentCloth(ClothItem clothItem)
    {
        if (currentCloth) currentCloth.Object.Active = false;
        currentCloth = clothItem == ClothItem.None ? null : clothes.Find(cloth => cloth.clothItem == clothItem);
        if (currentCloth == null)
        {
            if (clothItem != ClothItem.None) Log.Error("minorBug_2", $"{this} has no {clothItem} and shows another garment.");
            currentCloth = clothes[GameRandom.Cosmetic.Int(0, clothes.Count)];
        }
        currentCloth.Object.Active = true;
    }

    public void TransformModel(ClothType clothType, bool showsParticles)
    {
        if (currentCloth == null) InitCurrentCloth(ClothItem.None);
        currentCloth!.ChangeClothType(clothType, showsParticles);
    }
}
