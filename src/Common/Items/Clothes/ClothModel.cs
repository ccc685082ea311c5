namespace PlovikStudio.ArcadeIdleSystem.Items;

/// <summary>One garment with its three looks. Owned by the <see cref="ClothController"/> above it.</summary>
public class ClothModel : Component
{
    public SceneObject hanged = null!, ironed = null!, dirty = null!;
    public ClothItem clothItem;

    /// <summary>The look that is shown.</summary>
    public SceneObject? currentType;

    /// <summary>Which of its colours the garment has. The class that draws it shows that.</summary>
    public virtual int Colour { get; set; }

    /// <param name="type">The look to show.</param>
    /// <param name="showsParticles">Also shows the look's particles, its first child. Ironed clothes have none.</param>
    public void ChangeClothType(ClothType type, bool showsParticles)
    {
        if (currentType) currentType.Active = false;
        currentType = type switch { ClothType.Hanged => hanged, ClothType.Dirty => dirty, _ => ironed };
        if (showsParticles && type != ClothType.Ironed && currentType.ChildCount > 0) currentType.Child(0).Active = true;
        currentType.Active = true;
    }
}
