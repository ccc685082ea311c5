namespace _Game.Scripts;

/// <summary>Where in the laundry business the player is. The numbers stand in save files.</summary>
public enum RoomType { Laundry, Shoe, Self, UI }
