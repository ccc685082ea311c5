namespace Quenvar.SceneBuilders;

/// <summary>Builds what the player is and has in the car wash.</summary>
static class CarWashPlayerBuilder
{
    /// <summary>The player's brain in the car wash. Only to be asked for once the managers are there.</summary>
    public static CarwashPlayerBrain Player => BusinessBuilder.Shared.GetPlayerBrain<CarwashPlayerBrain>(SceneType.Carwash);

    public static PlayerBrain AddBrain(SceneObject holder) => holder.Add<CarwashPlayerBrain>(brain =>
    {
        brain.characterItem = Characters.Player;
        brain.trails = FootstepPuffs.Add(brain);
        brain.upgrades = new();
        brain.movementSpeeds = brain.upgrades.PlayerSpeedByLevel;
        brain.washPowers = brain.upgrades.WashPowerByLevel;
        brain.repairPowers = brain.upgrades.RepairPowerByLevel;
        brain.fixPowers = brain.upgrades.FixPowerByLevel;
    });

    /// <summary>Adds the hands with which the player carries paper.</summary>
    public static void AddHands(SceneObject holder, PlayerCharacter character) =>
        PlayerBuilder.AddHands<CarWashPlayerStacker>(holder, [Currencies.ToiletPaper],
            stack => stack.stackCapacity = holder.Find<CarwashPlayerBrain>()!.upgrades.RollsByLevel);
}
