namespace _Game.Scripts;

/// <summary>Knows whether the player stands at a place of a queue. Hears its own contacts.</summary>
public sealed class QueueOrder : Component
{
    public bool playerHasCome;

    protected override void OnTriggerEnter(Collider other)
    {
        if (IsPlayer(other)) playerHasCome = true;
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (IsPlayer(other)) playerHasCome = false;
    }

    static bool IsPlayer(Collider other)
    {
        var character = other.Find<Character>();
        return character && character.characterType == CharacterType.Player;
    }
}
