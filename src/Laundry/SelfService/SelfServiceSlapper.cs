namespace _Game.Scripts;

/// <summary>Lets the player wake sleepy customers by walking into them. Owned by the player's brain of the laundry.</summary>
public sealed class SelfServiceSlapper
{
    /// <summary>Tag of the colliders by which customers are slapped.</summary>
    public const string SlapTag = "Help";

    PlayerCharacter _playerCharacter = null!;

    public void ResolveDependencies(PlayerCharacter playerCharacter) => _playerCharacter = playerCharacter;

    public void OnSpawn() => _playerCharacter.onTriggerEnter += Slap;

    public void OnDespawn() => _playerCharacter.onTriggerEnter -= Slap;

    /// <summary>The sleeping customer whom a collider belongs to, if it is one to be slapped by.</summary>
    public static LaundrySelfCustomerBrain? SleeperOf(Collider touched) =>
        touched.Object.Tag == SlapTag ? touched.FindInParents<LaundrySelfCustomerBrain>() : null;

    static void Slap(Collider touched)
    {
        var sleeper = SleeperOf(touched);
        if (!sleeper || !sleeper.PlaySlap(hasPlayerSound: true)) return;
        PlayerDeeds.Tell(QuestType.SpankStuckCustomer, sleeper.Character.characterItem.id);
    }
}
