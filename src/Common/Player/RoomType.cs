namespace _Game.Scripts;

/// <summary>Where in the laundry business the player is. All numbers in this file stand in save files.</summary>
public enum RoomType { Laundry, Shoe, Self, UI }
