/*
 * Names the garment cuts; for None, `ClothController` picks a random garment.
 */
namespace PlovikStudio.ArcadeIdleSystem.Items;

public enum ClothItem { None, Pants, Dress, Polo, TShirt }
