/*
 * Names the looks that `ClothModel.ChangeClothType` switches between; unset means Hanged.
 */
namespace PlovikStudio.ArcadeIdleSystem.Items;

public enum ClothType { Hanged, Dirty, Ironed }
