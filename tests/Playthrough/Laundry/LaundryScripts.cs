/*
 * Builds short scripted scenes for the laundry, each a ScriptBot with a number and a list of steps
 * that receive the player's hands. Steps written here change the game's state directly, without
 * playing up to it, while Tap and LookOn come from ScriptSteps. The order of the steps matters, as
 * a later one relies on what an earlier one has set up.
 */
using PlovikStudio.ArcadeIdleSystem.Utils;
using static Quenvar.Playthrough.ScriptSteps;

namespace Quenvar.Playthrough;

/// <summary>What happens in the laundry now and then.</summary>
static class LaundryScripts
{
    public static ScriptBot Ride() => new(4, Ride(RewardOfferType.Hoverboard), Ride(RewardOfferType.Broom), Ride(RewardOfferType.FlyingCarpet));

    public static ScriptBot ComeBackLate() => new(2, _ =>
    {
        // Pretends that the player left three hours ago. It has to be written before LoadQuitDate
        // is called, which is to find the changed date.
        PersistManager.Instance.QuitDate = $"{Clock.Now.AddHours(-3).ToBinary()}";
        Scenes.FindFirst<OfflineEarning>()!.LoadQuitDate();
    }, Tap("COLLECT"));

    public static ScriptBot SeeFullRow() => new(1, _ =>
    {
        LaundryLesson.Remember();
        Initialize.AppOpenCount = 2;
    });

    public static ScriptBot CollectAllMoney() => new(6, _ => FillPile(), Tap("CollectAll"), Tap("RewardButton"), LookOn);

    public static void FillPile()
    {
        var pile = Scenes.FindFirst<GetAllMoneyOffer>()!.cStorages[0];
        pile.StartRoutine(pile.GenerateItems(Pieces.MoneyNote, pile.Object, 120, ProduceMethod.JumpOut, 0.3f, 5));
    }

    /// <summary>Somebody with clean clothes in his hands reaches into the basket.</summary>
    public static ScriptBot ReachWithFullHands() => new(1, _ =>
    {
        LaundryLesson.End();
        GameManager.Instance.arrowLooker.Object.Active = false; // the lesson's, which goes before all others
        var hands = GameManager.Instance.playerRootTransform.FindInChildren<LaundryIdleStack>()!;
        // Going beyond capacity puts all three pieces into his hands, however few the stack may
        // hold.
        for (int i = 0; i < 3; i++) hands.AddOneItem(Pool.Take(Currencies.CleanCloth.template!), isAnimated: false, beyondCapacity: true);
        GameManager.Instance.playerMovement.agent.PlaceAt(CurrentScene.Find(Buildings.Basket).Position - Vector3.UnitZ * 1.6f);
    });

    static Action<PlayerHands> Ride(RewardOfferType type) => _ =>
    {
        var stack = GameManager.Instance.playerRootTransform.FindInChildren<LaundryIdleStack>()!;
        // The shoes are in his hands before the ride begins, so he sets off loaded.
        for (int i = 0; i < 2; i++) stack.AddOneItem(Pool.Take(Pieces.DirtyShoes, stack.rootTransform), isAnimated: false, beyondCapacity: true);
        GameManager.Instance.GetPlayerBrain<LaundryPlayerBrain>(SceneType.Laundry).UseRideable(type, isInfinite: false);
    };
}
