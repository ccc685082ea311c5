namespace _Game.Scripts;

/// <summary>All pieces of music that are chosen by their use.</summary>
public enum MusicTypes { Laundry, Carpet, Wardrobe, SceneSelection, Barbie, Halloween }
