namespace PlovikStudio.ArcadeIdleSystem.UI;

/// <summary>A row that sells levels of one property of a kind of character, and of the kinds that rise with it.</summary>
public sealed class UpgradeItemView : IdleItemView<UpgradeViewItem>
{
    /// <summary>Whether the row trains the player himself. Workers must be hired first.</summary>
    public bool isPlayer;

    public CharacterItem characterItem = null!;
    public CharacterLevelUpgradeType upgradeType;

    public override int? Price => IsOnOffer && Levels?.NextUpgrade?.cost is { costType: not CostType.Rewarded } cost ? cost.amount : null;

    /// <summary>Whether there is somebody to train.</summary>
    bool IsOnOffer => isPlayer || IsHired(characterItem) || (characterItem.mutualItems is [var other, ..] && IsHired(other));

    /// <summary>All levels that the row sells. Found by a name that takes no memory, as others ask for the price again and again.</summary>
    CharacterLevelUpgrade? Levels => IdleInventory.GetCharacterData(characterItem).upgrades.GetValueOrDefault(Enum.GetName(upgradeType)!);

    public override void LoadData()
    {
        if (!IsOnOffer)
        {
            Item = new() { IdleItem = characterItem, upgradeType = upgradeType };
            return;
        }
        if (Levels is not { } list) return;
        var next = list.NextUpgrade;
        var costType = next?.cost.costType ?? CostType.Currency;
        Item = new()
        {
            IdleItem = characterItem,
            upgradeType = upgradeType,
            level = list.currentLevel,
            totalCount = list.upgrades.Count,
            title = list.Title ?? "",
            price = next?.cost.amount ?? 0,
            progress = list.upgrades.Count == 0 ? 0 : Math.Clamp((float)list.currentLevel / list.upgrades.Count, 0, 1),
            // What costs ads has their number as its price, too.
            CanBuy = next is not null && costType != CostType.Rewarded && IdleInventory.CanBuy(next.cost.amount),
            CostType = costType,
            IsMax = list.IsMaxLevel,
        };
    }

    public override void Refresh()
    {
        base.Refresh();
        if (Item is not { } item) return;
        rewardButton.Object.Active = item.CostType != CostType.Currency;
        if (!IsOnOffer) priceText.Text = "LOCKED";
    }

    public override void OnBuyCompleted(bool isSuccessful) => Upgrade(isSuccessful, isFree: false);

    public override void OnRewardCompleted(bool isSuccessful) => Upgrade(isSuccessful, isFree: true);

    public override void SendEvent(bool isSuccessful, CostType costType)
    {
        if (!isSuccessful || Item is null || !SceneController.Instance) return;
        if (IdleInventory.GetCharacterData(characterItem).upgrades.Values.All(static list => list.IsMaxLevel)) ReportCompletion();
        Report(characterItem);
        foreach (var other in characterItem.mutualItems) Report(other);

        void Report(CharacterItem kind) => AnalyticsManager.Instance.SendEvent(
            SceneController.Instance.SceneEventCategory, kind.id, upgradeType.ToString().ToLowerInvariant(), costType, Math.Max(1, Item!.level));
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        LaundryManager.onWorkerBought += OnWorkerBought;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        LaundryManager.onWorkerBought -= OnWorkerBought;
    }

    /// <summary>Shows the row anew after each hire: the first worker hired is the first who can be trained.</summary>
    void OnWorkerBought(string id) => Reload();

    void Upgrade(bool isSuccessful, bool isFree)
    {
        if (!isSuccessful || Item is not { IsMax: false } item) return;
        if (!IdleInventory.UpgradeCharacterLevel(characterItem, item.price, upgradeType, isFree)) return;
        PlayerDeeds.Tell(QuestType.UpgradeItem, characterItem.id, property: upgradeType.ToString());
        foreach (var other in characterItem.mutualItems)
            if (IdleInventory.GetCharacterData(other).UpgradeLevel(upgradeType)) IdleInventory.OnCharacterLevelUpgrade(other);
    }

    void ReportCompletion()
    {
        if (!LaundryJobs.FullyUpgraded.TryGetValue(characterItem, out var reached)) return;
        GameEndController.Instance.SetComplete(reached.Goal);
        AnalyticsManager.Instance.SendAdjustEvents(reached.Milestone);
    }

    static bool IsHired(CharacterItem kind) => IdleInventory.GetCharacterShopItem(kind) is { boughtCount: > 0 };
}
