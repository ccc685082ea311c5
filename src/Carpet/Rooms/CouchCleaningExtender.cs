namespace _Game.Scripts;

/// <summary>The room for couches.</summary>
public sealed class CouchCleaningExtender : EnvironmentExtender
{
    public override int InitializationOrder => 3;
}
