/*
 * Gives the player what he needs in the car wash: a brain that reads speeds and powers from the
 * upgrades, and hands that stack toilet paper. Both use the same character item, Characters.You.
 */
using _Game.Scripts;
using PlovikStudio.ArcadeIdleSystem.Characters;
using Quenvar.Art;
using Quenvar.Content;

namespace Quenvar.Places;

/// <summary>What the player is and has in the car wash.</summary>
static class CarWashPeople
{
    const float ArmLength = 0.55f;

    public static PlayerBrain AddBrain(SceneObject holder) => holder.Add<CarwashPlayerBrain>(brain =>
    {
        brain.characterItem = Characters.You;
        brain.movementSpeeds = CarWashUpgrades.Speeds;
        brain.washPowers = CarWashUpgrades.WashPowers;
        brain.repairPowers = CarWashUpgrades.RepairPowers;
        brain.fixPowers = CarWashUpgrades.FixPowers;
    });

    /// <summary>With which he carries paper.</summary>
    public static void AddHands(SceneObject holder, PlayerCharacter character) => Scenes.Create("Hands", holder, made =>
    {
        // Reach and sound are made before the stacker, which takes them as its trigger and audio
        // source.
        var reach = PeopleProps.AddReach(made, ArmLength);
        var sound = made.Add<SoundSource>(it => it.Clip = SoundTable.FindSound("Pop"));
        made.Add<PersistDataContainer>(it => it.characterItem = Characters.You);
        made.Add<CarWashPlayerStacker>(stack =>
        {
            // Only toilet paper is listed, and how much fits comes from the Rolls upgrade, not
            // from a number here.
            stack.collectibleCurrencies = [Currencies.ToiletPaper];
            stack.stackCapacity = CarWashUpgrades.Rolls;
            stack.trigger = reach;
            stack.audioSource = sound;
            stack.rootTransform = Scenes.Create("Load", made);
            stack.maxMarker = StorageProps.MaxSign(made);
        });
    });
}
