namespace _Game.Scripts;

/// <summary>Opens the room for couches.</summary>
public sealed class CouchCleaningExtender : RoomExtender
{
    public override int InitializationOrder => 3;
}
