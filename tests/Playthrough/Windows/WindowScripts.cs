/*
 * Scripts for windows that can come up anywhere: purchase celebrations, settings, claims, prompts,
 * file notices, a lost connection, an offer and the shop. Each public method gives a bot with its
 * steps, and the private helpers make steps out of a price, a business, a network or a number.
 * Steps share the running game, so what one of them changes is still there for the next.
 */
using PlovikStudio.Utilities.AppRating;
using static Quenvar.Playthrough.ScriptSteps;

namespace Quenvar.Playthrough;

/// <summary>Windows that belong to no business.</summary>
static class WindowScripts
{
    /// <summary>Cheap, dear and very dear.</summary>
    static readonly int[] Prices = [20, 700, 9000];

    /// <summary>
    /// Seventeen steps: three prices where the game starts, then seven in each of the two other
    /// businesses.
    /// </summary>
    public static ScriptBot CelebratePurchases() =>
        new(1, [.. Prices.Select(Celebrate), .. CelebrateIn(SceneType.Carpet), .. CelebrateIn(SceneType.Carwash)]);

    public static ScriptBot ChangeSettings() => new(0.7f,
        PressEscape, ReleaseEscape, Tap("Switch"), Tap("Privacy and terms"), LookOn, PressEscape, ReleaseEscape, PressEscape, ReleaseEscape);

    public static ScriptBot ClaimDiamonds() => new(1.6f,
        _ => MenuManager.Instance.ClaimPopup.Show(), Tap("Claim"), _ => MenuManager.Instance.DetergentClaimPopup.Show(), LookOn, Tap("Claim"));

    /// <summary>
    /// The numbers 0 to 5 index the list that ShowPrompt gathers, which must therefore hold at
    /// least six popups.
    /// </summary>
    public static ScriptBot ReadPrompts() => new(1.5f, [.. Enumerable.Range(0, 6).Select(ShowPrompt)]);

    public static ScriptBot ReadFileNotices() => new(1.5f,
        Open("FailingSaves"), Tap("PLAY ON"), Open("SettingsMistake"), Tap("PLAY ON"),
        _ => SaveStore.LostFiles.AddRange(["PersistData.damaged", "PersistData.backup.damaged", "V3_Buildings.damaged"]), Tap("PLAY ON"));

    public static ScriptBot LoseConnection() => new(3, Connect(NetworkKind.None), Connect(NetworkKind.LocalNetwork));

    /// <summary>Takes an offer, in the room where money lies about.</summary>
    public static ScriptBot TakeOffer() => new(1.5f, _ =>
    {
        // The zone may be inactive, so it is searched for among the inactive too and switched on
        // before its popup is shown. The tickets are given in the next step, ahead of the tap on
        // the ticket button.
        var offer = Scenes.FindFirst<RewardPopupZone>(includesInactive: true)!;
        offer.Object.Active = true;
        offer.popup.Show();
    }, _ => IdleInventory.EarnMoney(3, Currencies.Ticket), Tap("TicketButton"));

    public static ScriptBot BrowseShop() => new(3600, _ => ShopBot.Browse());

    static Action<PlayerHands> Celebrate(int price) => _ => BusinessPurchases.Announce(price);

    /// <summary>
    /// Looks on for three steps after the change of scene before the first price is announced.
    /// </summary>
    static Action<PlayerHands>[] CelebrateIn(SceneType business) => [GoTo(business), LookOn, LookOn, LookOn, .. Prices.Select(Celebrate)];

    /// <summary>
    /// The cast needs the simulated service and throws with another one. The network stays as set
    /// until a later step changes it.
    /// </summary>
    static Action<PlayerHands> Connect(NetworkKind network) => _ => ((SimulatedReachability)OutsideServices.Current.Reachability!).Network = network;

    static Action<PlayerHands> ShowPrompt(int number) => _ =>
    {
        // Popups of the version checker come first and those of the rater after them, so a number
        // means the same popup as long as neither gains or loses one.
        var popups = Scenes.FindFirst<AppVersionChecker>()!.Object.FindAllInChildren<Popup>(includesInactive: true)
            .Concat(Scenes.FindFirst<AppRater>(includesInactive: true)!.Object.FindAllInChildren<Popup>(includesInactive: true)).ToList();
        // Hides the whole list at once and silently, so that the prompt of the step before doesn't
        // stay under the new one.
        foreach (var other in popups) other.Hide(isAnimated: false, isSilent: true);
        // Switches on the parent of the last popup first, because a popup under an inactive parent
        // would not be seen.
        popups[^1].Object.Parent!.Active = true;
        popups[number].Show();
    };
}
