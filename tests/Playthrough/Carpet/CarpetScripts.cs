/*
 * Makes short scripts for the carpet shop, each of which enters it first and then brings about one
 * situation. A script is a list of steps that act on the player's hands or on the scene, and Push,
 * Take and FillStation supply such steps. Their order counts: FillStation needs CarpetArea1
 * unlocked, and Take needs the player to be in the shop.
 */
using _Game.Scripts.Carpet;
using static Quenvar.Playthrough.ScriptSteps;

namespace Quenvar.Playthrough;

/// <summary>Single moments of the carpet shop.</summary>
static class CarpetScripts
{
    public static ScriptBot BringToFullStation() => new(1,
        GoTo(SceneType.Carpet), LookOn, LookOn, Unlock(Buildings.CarpetArea1), LookOn, _ => FillStation(), LookOn, LookOn);

    public static ScriptBot BuyUpgrade() => new(2,
        GoTo(SceneType.Carpet), LookOn, _ => CarpetManager.Instance.carpetUpgradePanel.Open(),
        _ => IdleInventory.EarnMoney(500, Currencies.CarpetMoney), Tap("Buy"), LookOn, LookOn);

    /// <summary>
    /// The enum's None is among its values, so one of the steps passes None to ChangeMachine.
    /// </summary>
    public static ScriptBot TakeAllMachines() => new(1.5f,
        [GoTo(SceneType.Carpet), LookOn, _ => GameManager.Instance.playerCharacter.CharacterSwitcher.ConvertCharacter(SkinTypes.Ottoman),
        .. Enum.GetValues<CarpetCleaningMachineType>().Select(Take)]);

    public static ScriptBot PushAgainstWalls() => new(1,
    [
        GoTo(SceneType.Carpet), LookOn, LookOn, Unlock(Buildings.CarpetArea1), _ => FillStation(), LookOn,
        Take(CarpetCleaningMachineType.FoamerMachine),
        Push(-1, 0), LookOn, Push(1, 0), Push(0, -1), LookOn, Push(0, 1), Push(1, 0), LookOn, Push(0, -1), LookOn, Push(0, 0),
    ]);

    /// <summary>
    /// Sets the stick once, when the step runs; Push(0, 0) brings it back to rest.
    /// </summary>
    static Action<PlayerHands> Push(float x, float z) => hands => hands.Stick = new(x, z);

    static void FillStation()
    {
        ((CarpetArea)CurrentScene.Find(Buildings.CarpetArea1)).PreLoadCarpet();
        // The second carpet goes to the counter while the first keeps the station occupied.
        var counter = Scenes.FindFirst<CarpetCheckout>()!.checkOutInputStorage.checkOutOutputStorage;
        counter.TryAdd(Pool.Take(Pieces.DirtyCarpets[0]), 0);
        GameManager.Instance.playerMovement.agent.PlaceAt(counter.trigger!.Position);
    }

    static Action<PlayerHands> Take(CarpetCleaningMachineType machine) => _ =>
        GameManager.Instance.GetPlayerBrain<CarpetPlayerBrain>(SceneType.Carpet).CarpetCleaningMachineSelector.ChangeMachine(machine, isInUse: true);
}
