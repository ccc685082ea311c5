namespace PlovikStudio.ArcadeIdleSystem.Items;

public enum ClothItem { None, Pants, Dress, Polo, TShirt }

public enum ClothType { Hanged, Dirty, Ironed }

/// <summary>Chooses which garment a piece of cloth shows, and how. Sits beside the piece; machines and rails change the look.</summary>
public sealed class ClothController : Component
{
    public List<ClothModel> clothes = [];
    public ClothModel? currentCloth;

    /// <summary>Who the garment is, whatever is done to it. Set on another piece, it goes on there.</summary>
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

    /// <summary>Shows the garment of that kind, or any for none.</summary>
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

    public void TransformModel(ClothType clothType, bool activateFx)
    {
        if (currentCloth == null) InitCurrentCloth(ClothItem.None);
        currentCloth!.ChangeClothType(clothType, activateFx);
    }
}

/// <summary>One garment with its three looks. Owned by the <see cref="ClothController"/> above it.</summary>
public class ClothModel : Component
{
    public SceneObject hanged = null!, ironed = null!, dirty = null!;
    public ClothItem clothItem;

    /// <summary>The look that is shown.</summary>
    public SceneObject? currentType;

    /// <summary>Which of its colours the garment has. Whoever draws it shows that.</summary>
    public virtual int Colour { get; set; }

    /// <param name="type">The look to show.</param>
    /// <param name="openParticle">Also shows the look's particles, its first child. Ironed clothes have none.</param>
    public void ChangeClothType(ClothType type, bool openParticle)
    {
        if (currentType) currentType.Active = false;
        currentType = type switch { ClothType.Hanged => hanged, ClothType.Dirty => dirty, _ => ironed };
        if (openParticle && type != ClothType.Ironed && currentType.ChildCount > 0) currentType.Child(0).Active = true;
        currentType.Active = true;
    }
}
