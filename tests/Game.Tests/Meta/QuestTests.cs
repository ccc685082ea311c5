namespace Quenvar.Tests;

/// <summary>Quests in the whole game: what was done is counted, and what was earned is paid, once.</summary>
public sealed class QuestTests : GameRun
{
    static QuestTracker Tracker => QuestTracker.Instance;

    static List<QuestUI> Rows => Tracker.normalQuestController.questUis;

    [Fact]
    public void A_finished_quest_waits_over_a_restart_and_is_paid_once()
    {
        Open();
        // Bought and finished: nobody could do it again.
        PresentScene.Unlock(Buildings.StaffRoom);
        Assert.True(Tracker.questionMarkGo.Active);
        Restart();
        WalkTheFirstStep();
        Scenes.FindFirst<QuestController>()!.OpenPanel();
        World.Run(2);
        var row = Rows.Find(row => row.activeQuestItem!.itemId == Buildings.StaffRoom.id)!;
        Assert.True(row.claimButton.TryPress());
        row.ClaimReward();
        World.Run(3);
        Assert.Equal(40, IdleInventory.TotalMoney);
        Assert.DoesNotContain(Rows, row => row.activeQuestItem!.itemId == Buildings.StaffRoom.id);
        Assert.Equal(4, Rows.Select(row => row.activeQuestItem).Distinct().Count());
        Restart();
        WalkTheFirstStep();
        Assert.Equal((40, false), (IdleInventory.TotalMoney, Rows.Exists(row => row.activeQuestItem!.itemId == Buildings.StaffRoom.id)));
    }

    [Fact]
    public void A_quest_about_another_business_is_done_there_and_its_reward_waits_here()
    {
        Open();
        var quest = GameManager.configs.quests.Find(quest => quest.itemId == Buildings.CarpetArea1.id)!;
        Assert.False(Tracker.HasConditionPassed(quest));
        Tracker.QuestProgressions[quest].hasSelected = true;
        Rows[0].ResetProps(quest);
        Visit(SceneType.Carpet);
        PresentScene.Unlock(Buildings.CarpetArea1);
        Assert.False(Tracker.questionMarkGo.Active);
        Visit(SceneType.Laundry);
        Assert.True(Tracker.questionMarkGo.Active && Tracker.HasConditionPassed(quest));
    }

    [Fact]
    public void What_is_finished_behind_the_open_window_can_be_claimed_there()
    {
        Open();
        Scenes.FindFirst<QuestController>()!.OpenPanel();
        World.Run(2);
        var row = Tracker.normalQuestController.questUis[0];
        Assert.False(row.claimButton.IsInteractable);
        Tracker.UpdateQuest(row.activeQuestItem!.questType, row.activeQuestItem.value, Characters.Customer.id, "");
        FinishDaily(2);
        World.Run(2);
        Assert.True(row.claimButton.IsUsable);
        Assert.True(Day.claimButton.IsEnabled);
    }

    [Fact]
    public void Two_quests_of_the_day_earn_its_reward_however_often_the_game_is_started()
    {
        Open();
        FinishDaily(1);
        for (int start = 0; start < 2; start++)
        {
            Restart();
            WalkTheFirstStep();
            OpenDay();
            Assert.False(Day.claimButton.IsEnabled);
        }
        Rows.Clear();
        FinishDaily(1);
        Assert.True(Tracker.questionMarkGo.Active);
        OpenDay();
        Assert.True(Day.claimButton.IsEnabled);
        Day.ClaimValue();
        Day.ClaimValue();
        World.Run(3);
        Assert.False(Tracker.questionMarkGo.Active);
        Assert.All(Day.questUis.Cast<DailyQuestUI>(), row => Assert.True(row.claimedUI.Active));
        Assert.Equal(GameManager.configs.dailyQuestsRewards[0].Value, IdleInventory.TotalMoney);

        var today = Day.questUis.Select(row => row.activeQuestItem).ToList();
        // Saved while the clock was wrong.
        Day.data.nextDailyQuestDate = Clock.Now.AddYears(2);
        OpenDay();
        World.Now += TimeSpan.FromDays(3);
        OpenDay();
        Assert.Empty(today.Intersect(Day.questUis.Select(row => row.activeQuestItem)));
        Assert.Equal((1, false, false), (Day.data.earnedDailyQuestsRewards, Day.data.isDailyQuestsClaimed, Day.claimButton.IsEnabled));
        Assert.Equal(Icons.DiamondChest, Day.rewardImage.Picture);
    }

    [Fact]
    public void Nobody_has_to_spend_money_when_everything_is_bought()
    {
        Open();
        var quest = GameManager.configs.quests.FindLast(quest => quest is { questType: QuestType.SpendCurrency, itemId: "carpet_money" })!;
        Assert.False(Tracker.HasConditionPassed(quest));
        foreach (var item in Buildings.All) ActivityTracker.Current.Save($"building_{item.id}_unlocked", true);
        foreach (var other in GameManager.configs.quests.Where(other => other != quest)) Tracker.QuestProgressions[other].hasClaimed = true;
        Rows[0].ResetProps(Tracker.GetNextQuest(isDailyQuest: false));
        OpenDay();
        Assert.Equal((quest, true), (Rows[0].activeQuestItem, Tracker.questionMarkGo.Active));
        Rows[0].ClaimReward();
        World.Run(3);
        Assert.Equal(quest.rewardItem!.Value, IdleInventory.TotalDiamond);
    }

    [Fact]
    public void Whoever_has_hired_them_before_has_done_what_is_asked()
    {
        Open();
        for (int i = 0; i < 2; i++) IdleInventory.GetNewCharacter(Characters.WorkerClean);
        var quest = GameManager.configs.quests.Find(quest => quest is { questType: QuestType.BuyItem, itemId: "worker_clean" })!;
        foreach (var other in GameManager.configs.quests.Where(other => other != quest)) Tracker.QuestProgressions[other].hasClaimed = true;
        Assert.Equal((quest, true), (Tracker.GetNextQuest(isDailyQuest: false), Tracker.HasQuestCompeted(quest)));
    }

    [Fact]
    public void After_the_last_day_nothing_is_promised_any_more()
    {
        Open();
        World.Run(1);
        foreach (var (quest, progress) in Tracker.QuestProgressions) progress.hasClaimed |= quest.isDailyQuest;
        World.Now += TimeSpan.FromDays(1);
        OpenDay();
        Assert.True(Day.allQuestsDoneGo.Active);
        Assert.DoesNotContain(Day.ofTheDay, part => part.Active);
    }

    [Theory]
    [InlineData(QuestType.BuyItem, "worker", null, "worker_clean", "", true)]
    [InlineData(QuestType.ServeCustomer, "", null, "vip", "", true)]
    [InlineData(QuestType.UpgradeItem, "you", "Income", "you", "MovementSpeed", false)]
    [InlineData(QuestType.UpgradeItem, "you", null, "you", "MovementSpeed", true)]
    [InlineData(QuestType.CollectItem, "dirty_cloth", null, "clean_cloth", "", false)]
    public void A_report_counts_for_what_it_is_about(QuestType type, string id, string? id2, string reported, string reported2, bool isCounted)
    {
        Open();
        var quest = new QuestItem { questType = type, itemId = id, itemId2 = id2, value = 5 };
        Tracker.QuestProgressions.Add(quest, new() { hasSelected = true });
        Tracker.UpdateQuest(type, 2, reported, reported2);
        Assert.Equal(isCounted ? 2 : 0, Tracker.GetQuestValue(quest));
    }

    /// <summary>A mistyped id would block a row for ever.</summary>
    [Fact]
    public void Everything_that_the_shipped_quests_ask_for_exists()
    {
        Open();
        foreach (var quest in GameManager.configs.quests.Concat(GameManager.configs.dailyQuests))
        {
            string id = quest.itemId!;
            bool exists = quest.questType switch
            {
                QuestType.OpenBuilding => quest.matchId && Buildings.All.Any(building => building.id == id),
                QuestType.BuyItem => Characters.MakeShopItems().Exists(entry => entry.item.id == id),
                QuestType.UpgradeItem => Characters.All.Any(kind => kind.id == id
                    && IdleInventory.GetCharacterData(kind).upgrades.TryGetValue(quest.itemId2!, out var levels) && levels.upgrades.Count > 0),
                QuestType.SpendCurrency or QuestType.EarnCurrency => IdleInventory.Instance.GetCurrencyByID(id, out _),
                QuestType.CollectItem => Currencies.DirtyCarpets.Append(Currencies.DirtyCloth).Append(Currencies.CleanCloth)
                    .Any(piece => piece.id.Contains(id)),
                _ => id == "",
            };
            Assert.True(exists && quest.questDescription!.Length <= 26, quest.questDescription);
        }
    }

    static DailyQuestController Day => Tracker.dailyQuestController;

    void Open()
    {
        Start();
        WalkTheFirstStep();
    }

    void OpenDay()
    {
        var window = Scenes.FindFirst<QuestController>()!;
        window.OpenPanel();
        World.Run(2.5f);
        window.ClosePanel();
        World.Run(1);
    }

    /// <summary>The next one that is open.</summary>
    static void FinishDaily(int count)
    {
        foreach (var row in Day.questUis.Where(row => !Tracker.HasQuestCompeted(row.activeQuestItem)).Take(count))
            Tracker.UpdateQuest(row.activeQuestItem!.questType, row.activeQuestItem.value, row.activeQuestItem.itemId!, "");
    }
}
