namespace _Game.Scripts;

/// <summary>The room for those who wash for themselves.</summary>
public sealed class SelfServiceExtender : EnvironmentExtender
{
    public override int InitializationOrder => 2;
}
