/*
 * Sorts buildings by how they work; an unset `BuildingItem.buildingType` is Simple.
 */
namespace PlovikStudio.ArcadeIdleSystem.Items;

public enum BuildingType { Simple, Producer, Crafter, Warehouse, MultipleCrafter }
