/*
 * Decides how a reward offer can be paid and makes its buttons show it. UpdateCost asks
 * IsCostTicket for the price and then, by the configured ticket mode, turns the reward button into
 * a ticket button, switches between the two button groups or restores the reward button. The
 * cashier first goes through OffersDemo, which may give it away and end the update there.
 * SendEvent counts a successful offer for the quests and passes it on to analytics.
 */
using _Game.Scripts;
using PlovikStudio.ArcadeIdleSystem.Configs;
using PlovikStudio.ArcadeIdleSystem.Items;
using PlovikStudio.Managers;
using PlovikStudio.Managers.Scene;
using Quenvar.Engine;

namespace PlovikStudio.ArcadeIdleSystem.Zones;

// What the offer costs, which buttons say so, and who is told.
public partial class RewardPopupZone
{
    /// <summary>This one is never paid with tickets.</summary>
    const string MoneyAtStart = "onboard_money";
    const string Cashier = "cashier";

    /// <summary>What the player could pay with now, for analytics.</summary>
    public static CostType GetCostType() => (GameManager.configs.ticketUsingState, IdleInventory.TotalTicket > 0) switch
    {
        (TicketUsingState.Forced, true) => CostType.Ticket,
        (TicketUsingState.ConditionalButton, true) or (TicketUsingState.NonConditionalButton, _) => CostType.Both,
        _ => CostType.Rewarded,
    };

    /// <summary>Whether the player has enough tickets, and how many it takes.</summary>
    public bool IsCostTicket(out int price)
    {
        // Callers get a price of 1 even when no cost is configured and the answer is false.
        price = 1;
        if (rwPopUp == MoneyAtStart || !GameManager.configs.rewardedTicketCosts.TryGetValue(rwPopUp, out var cost)) return false;
        // A fixed amount wins over the list by level. Level 1 takes the first entry and levels
        // past the end take the last: with 3 entries, level 7 gives index 2.
        if (cost.amount is { } amount) price = amount;
        else if (cost.amountsByLevels is { Count: > 0 } levels) price = levels[Math.Clamp(PersistManager.Instance.GameLevel - 1, 0, levels.Count - 1)];
        return IdleInventory.TotalTicket >= price;
    }

    /// <summary>Prices the offer and shows the buttons that fit.</summary>
    public virtual void UpdateCost()
    {
        // OffersDemo also sets the texts and groups, so for the cashier this check changes what is
        // shown. When it returns false, the usual pricing goes on.
        if (rwPopUp == MoneyAtStart || (rwPopUp == Cashier && OffersDemo())) return;
        bool canPay = IsCostTicket(out int price);
        switch (GameManager.configs.ticketUsingState)
        {
            case TicketUsingState.Forced when canPay:
                TurnIntoTicketButton(price);
                break;
            case TicketUsingState.ConditionalButton when !canPay:
                ShowGroups(reward: true, ticket: false);
                break;
            // The conditional mode gets here only when the player can pay, as the case above took
            // the rest. The non-conditional mode comes here either way.
            case TicketUsingState.ConditionalButton or TicketUsingState.NonConditionalButton:
                ShowGroups(reward: false, ticket: true);
                ticketButton.IsEnabled = canPay;
                ticketButton.SetText($"{price}");
                // It only looks as if it couldn't be used: a press leads to the shop.
                ticketButton.Find<UiButton>()!.Interactable = true;
                break;
            default:
                // Reached in forced mode without enough tickets, and in modes not named above. If
                // the player could pay in one of those, the button stays as it is.
                if (!canPay) RestoreRewardButton();
                break;
        }
    }

    /// <summary>Counts a paid offer for the quests and reports it.</summary>
    public void SendEvent(bool success, CostType costType, EventOutcome outcome)
    {
        if (!success) return;
        // Quests count the offer even when itemId is empty; only the report needs an id.
        if (QuestTracker.Instance) QuestTracker.Instance.UpdateQuest(QuestType.GetRewarded, 1, itemId, "");
        if (itemId.Length > 0) Report(costType, outcome);
    }

    /// <summary>
    /// The group sits two levels above its button, so both parents must exist.
    /// </summary>
    static SceneObject GroupOf(Component button) => button.Object.Parent!.Parent!;

    void ShowGroups(bool reward, bool ticket) => (GroupOf(rewardButton).Active, GroupOf(ticketButton).Active) = (reward, ticket);

    /// <summary>The first cashier is free, if the configuration says so.</summary>
    bool OffersDemo()
    {
        bool isFree = GameManager.configs.hasCashierDemo && !PersistManager.Instance.HasCashierDemoUsed;
        if (GameManager.configs.hasCashierDemo)
        {
            if (bubbleText) bubbleText.Text = isFree ? "FREE" : "HIRE";
            detailText.Text = isFree ? "GET CASHIER FOR FREE!" : "SPECIAL OFFER TO HIRE FOREVER!";
        }
        // Without the free offer only the reward group is switched on; the ticket group is left to
        // the rest of UpdateCost.
        if (isFree) ShowGroups(reward: false, ticket: false);
        else GroupOf(rewardButton).Active = true;
        if (demoButton) demoButton.Active = isFree;
        return isFree;
    }

    void TurnIntoTicketButton(int price)
    {
        // UpdateCost may run again while the button shows tickets. A bare number such as 3 has no
        // '$', so it doesn't replace the stored text that RestoreRewardButton needs.
        if (rewardButton.tmpText!.Text.Contains('$')) _oldValue = rewardButton.tmpText.Text;
        rewardButton.SetText($"{price}");
        rewardButton.iconImage!.Picture = IdleInventory.Instance.idleReferences.ticketCurrency.secondIcon;
        rewardButton.SetButtonPos();
        rewardButton.ChangeColor(false);
    }

    void RestoreRewardButton()
    {
        rewardButton.ChangeColor(true);
        rewardButton.ResetButtonPos();
        rewardButton.iconImage!.Picture = _oldSprite;
        rewardButton.SetText(_oldValue);
    }

    void Report(CostType costType, EventOutcome outcome)
    {
        if (!AnalyticsManager.Instance || !SceneController.Instance) return;
        string category = openedByUI ? "screen" : SceneController.Instance.SceneEventCategory;
        // A level goes along only in the laundry; for other scenes it is null.
        int? level = PersistManager.Instance.currentScene == SceneType.Laundry ? PersistManager.Instance.GameLevel : null;
        AnalyticsManager.Instance.SendEvent(category, itemId.ToLowerInvariant(), $"{outcome}".ToLowerInvariant(), costType, level);
    }
}
