namespace _Game.Scripts;

/// <summary>Opens the room for customers who wash their carpets themselves.</summary>
public sealed class SelfServiceExtender : RoomExtender
{
    public override int InitializationOrder => 2;
}
