/*
 * Scripts that lead a bot through ads, store dialogs and purchase proposals. Each one is a list of
 * steps that open something directly and then tap or press Escape to answer it. The two private
 * helpers build such steps: they take their argument when the script is made, and act when the
 * step is played.
 */
using static Quenvar.Playthrough.ScriptSteps;

namespace Quenvar.Playthrough;

/// <summary>Ads, and what the store asks and proposes.</summary>
static class StoreScripts
{
    static readonly string[] Proposals = ["c_extra_worker", "ticket_1", "premium_pack_2", "no_ads", "nc_worker_speed", "fairy_pack"];

    /// <summary>
    /// Escape is pressed twice because the question has two answers: the first time the ad goes on,
    /// the second time it is left. The callbacks are empty, so no reward is paid.
    /// </summary>
    public static ScriptBot WatchAd() => new(1.5f,
        _ => new AdScreens().Show(5, hasReward: true, () => { }, _ => { }),
        PressEscape, ReleaseEscape, Tap("KEEP WATCHING"),
        PressEscape, ReleaseEscape, Tap("LEAVE"));

    public static ScriptBot AnswerStore() => new(3,
        AskForTickets(isSoldOut: false), Tap("TAKE IT"), AskForTickets(isSoldOut: true), Tap("See you tomorrow"));

    /// <summary>
    /// One step for each name in Proposals, in that order. The cast gives the inner lambda a type,
    /// without which Select could not infer its result.
    /// </summary>
    public static ScriptBot SeeProposals() => new(3,
        [.. Proposals.Select(offer => (Action<PlayerHands>)(_ => GameManager.Instance.laundryPurchaseProposer.ForceShowingProposal(offer, "zone")))]);

    public static ScriptBot BuyBundle() => new(3,
        _ => GameManager.Instance.iapui.noAdsBundle.Open(), LookOn, Tap("Buy premium_pack_2"), Tap("TAKE IT"), LookOn, LookOn);

    public static ScriptBot TakeAdBreaks() => new(2.5f,
        StartAdBreak(InterCondition.GooglePlay), Tap("Refuse"), StartAdBreak(InterCondition.GooglePlay), Tap("TakeBreak"), PressEscape, ReleaseEscape,
        StartAdBreak(InterCondition.NonePlatform), LookOn, PressEscape, ReleaseEscape, LookOn, Tap("Claim"));

    /// <summary>
    /// The answer goes to an empty callback, so nothing is bought.
    /// </summary>
    static Action<PlayerHands> AskForTickets(bool isSoldOut) =>
        _ => new StoreDialogs().Ask(new("tickets", ProductKind.Consumable, 1.99m, "10 tickets"), isSoldOut, _ => { });

    /// <summary>
    /// Permission and condition are set anew before each attempt, since one script starts several
    /// breaks under different conditions.
    /// </summary>
    static Action<PlayerHands> StartAdBreak(InterCondition condition) => _ =>
    {
        PersistManager.Instance.CanShowInter = true;
        LaundryRemoteConfig.Current.InterContainer.interCondition = condition;
        AdsManager.Instance.TryShowingInterstitialAds();
    };
}
