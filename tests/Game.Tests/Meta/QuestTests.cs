/*
 * Plays quests through the running game, from the deed to the reward, and restarts it to see what
 * was kept. Tracker.QuestProgressions holds the progress of each quest, and the rows of the window
 * show those whose turn it is. Many tests shape that state directly: hasSelected lets deeds count
 * for a quest, hasClaimed takes a quest out of the way, and ResetProps puts one into a row. Deeds
 * come either from real actions, such as unlocking a building, or straight through UpdateQuest.
 * FinishQuest leaves the window open, so that its caller can claim at once.
 */
namespace Quenvar.Tests;

/// <summary>Quests in the whole game: what was done is counted, and what was earned is paid, once.</summary>
public sealed class QuestTests : QuestRun
{
    /// <summary>
    /// The ordinary quests only; the daily ones have a controller of their own. Read it again after
    /// a restart instead of keeping a row.
    /// </summary>
    static List<QuestUI> Rows => Tracker.normalQuestController.questUis;

    [Fact]
    public void A_finished_quest_waits_for_the_player_until_the_next_day()
    {
        StartAndWalk();
        CurrentScene.Unlock(Buildings.StaffRoom); // bought, so that nobody could do it again
        Assert.True(Tracker.questionMarkGo.Active);
        RestartAndWalk();
        // The mark may come back a little after the first step, so it is waited for.
        World.WaitUntil(() => Tracker.questionMarkGo.Active, 2);
        OpenQuests();
        var row = FindRow(Buildings.StaffRoom)!;
        Assert.Equal((true, true, false), (row.tick.Active, row.claimRewardGo.Active, row.progressGo.Active));
        Assert.True(row.claimButton.IsUsable);
    }

    [Fact]
    public void The_reward_of_a_quest_is_paid_and_reported_once()
    {
        StartAndWalk();
        var reports = new List<string>();
        // Has to listen before the quest is finished and claimed, or a report could be missed.
        AnalyticsManager.Instance.EventPusher.onGAEventPushed += reports.Add;
        var row = FinishQuest();
        Press(row.claimButton);
        // Goes past the button, which might refuse a second press, to show that the claim itself
        // pays only once. A second payment would raise the 40 below.
        row.ClaimReward();
        World.RunUntilPaid();
        Assert.Equal(40, IdleInventory.TotalMoney);
        Assert.Single(reports, name => name.StartsWith("quest:") && name.Contains(Buildings.StaffRoom.id));
        // Both halves must outlast the restart: the money stays at 40, and the quest does not
        // return to be claimed anew.
        RestartAndWalk();
        Assert.Equal(40, IdleInventory.TotalMoney);
        Assert.Null(FindRow(Buildings.StaffRoom));
    }

    [Fact]
    public void The_reward_of_a_quest_is_not_paid_again_though_the_game_dies_soon_after()
    {
        StartAndWalk();
        Press(FinishQuest().claimButton);
        // No RunUntilPaid comes before the crash, so the payment and the mark that it was claimed
        // must both be stored without waiting for the money to arrive on the screen.
        CrashAndRestart();
        WalkTheFirstStep();
        Assert.Equal(40, IdleInventory.TotalMoney);
        Assert.Null(FindRow(Buildings.StaffRoom));
    }

    [Fact]
    public void Another_quest_takes_the_place_of_a_claimed_one_and_can_be_finished_in_its_turn()
    {
        StartAndWalk();
        var row = FinishQuest();
        Press(row.claimButton);
        World.RunUntilPaid();
        Assert.Null(FindRow(Buildings.StaffRoom));
        // Distinct drops repeats, so a replacement that another row already shows would lower the
        // count.
        Assert.Equal(4, Rows.Select(row => row.activeQuestItem).Distinct().Count());
        Assert.Equal((false, true, false), (row.tick.Active, row.progressGo.Active, row.claimButton.IsInteractable));
        Assert.InRange(Vector2.Distance(Vector2.One, row.row.Scale), 0, 0.01f); // it has turned to its new side
        var next = row.activeQuestItem!;
        // Reports the whole goal in one deed, with the ids that the quest itself asks for, so that
        // it matches whichever quest has moved up.
        Tracker.UpdateQuest(next.questType, next.value, next.itemId!, next.itemId2 ?? "");
        World.WaitUntil(() => row.claimButton.IsUsable, 5);
    }

    /// <summary>Earlier versions kept the quests in a file of their own.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_was_done_for_a_quest_still_counts_the_next_time(bool isFromEarlierVersion)
    {
        StartAndWalk();
        // The goal must exceed the 2 that are reported below, so that the quest stays unfinished
        // and keeps its row.
        var quest = Rows.Select(row => row.activeQuestItem!).First(quest => quest.value > 2);
        // The index is what finds the quest again after the restart; the object belongs to the
        // game that is about to end.
        int index = Tracker.GetQuestIndex(quest);
        Tracker.UpdateQuest(quest.questType, 2, quest.itemId!, quest.itemId2 ?? "");
        int done = Tracker.GetQuestValue(quest);
        // Writes the progress under its own key, as the older form had it. Together with the
        // deletion below, that record is the only place from which the progress can come.
        if (isFromEarlierVersion) SavedRecords.Save(Tracker.DataKey, Tracker.QuestProgressions);
        World.Dispose();
        // Comes after Dispose, so that the old game cannot write these files again once they are
        // gone.
        if (isFromEarlierVersion)
            foreach (string file in Directory.GetFiles(Folder, "laundry_activities*", SearchOption.AllDirectories)) File.Delete(file);
        StartAndWalk();
        var row = Rows.Find(row => Tracker.GetQuestIndex(row.activeQuestItem!) == index)!;
        OpenQuests();
        // The number done and the goal are separate texts: 2 of 5 reads "2" and "/5".
        Assert.Equal((done, $"{done}", $"/{quest.value}"), (Tracker.GetQuestValue(row.activeQuestItem), row.value.Text, row.valueStatic.Text));
        Assert.Equal((quest.questDescription, QuestPictures.Of(quest)), (row.description.Text, row.icon.Picture));
        Assert.Contains($"{quest.rewardItem!.Value}", row.rewardValue.Text);
    }

    [Fact]
    public void A_quest_about_another_business_is_done_there_and_its_reward_waits_here()
    {
        StartAndWalk();
        var quest = LaundryRemoteConfig.Current.quests.Find(quest => quest.itemId == Buildings.CarpetArea1.id)!;
        Assert.False(Tracker.HasConditionPassed(quest));
        // Without this the deed in the other business would not count, since its turn might not
        // have come yet.
        Tracker.QuestProgressions[quest].hasSelected = true;
        Rows[0].ResetProps(quest);
        Visit(SceneType.Carpet);
        CurrentScene.Unlock(Buildings.CarpetArea1);
        // The quest is done by now, but its reward waits in the laundry, so the mark must stay
        // dark here.
        Assert.False(Tracker.questionMarkGo.Active);
        Visit(SceneType.Laundry);
        World.WaitUntil(() => Tracker.questionMarkGo.Active, 2);
        Assert.True(Tracker.HasConditionPassed(quest));
    }

    [Fact]
    public void The_mark_tells_of_each_reward_that_the_window_would_show()
    {
        StartAndWalk();
        var quest = LaundryRemoteConfig.Current.quests.Find(quest => quest.itemId == Buildings.SecondWashingMachine.id)!;
        // TakeWhile stops at the wanted quest, so all before it count as claimed and it becomes
        // the next in turn. This relies on the order in which the progressions are kept.
        foreach (var earlier in Tracker.QuestProgressions.TakeWhile(pair => pair.Key != quest)) earlier.Value.hasClaimed = true;
        CurrentScene.Unlock(Buildings.SecondWashingMachine);
        Visit(SceneType.SceneSelection);
        // The game restarts outside the laundry, so the finished quest has to find its row there
        // before the mark can tell of it.
        Restart();
        WaitForGame();
        // Compares the goals and not the objects, because the quest was picked before the restart.
        Assert.Equal(quest.Goal, Rows[0].activeQuestItem!.Goal);
        Visit(SceneType.Laundry);
        World.WaitUntil(() => Tracker.questionMarkGo.Active, 2);
        OpenQuests();
        // The key has to claim the first row just as a press on its button would.
        World.Press(Key.Enter);
        Assert.True(Tracker.HasQuestClaimed(Rows[0].activeQuestItem));
        World.WaitUntil(() => !Tracker.questionMarkGo.Active, 2);
    }

    [Fact]
    public void Quests_that_are_finished_while_their_window_is_open_can_be_claimed_there()
    {
        StartAndWalk();
        OpenQuests();
        var row = Rows[0];
        Assert.False(row.claimButton.IsInteractable);
        // Reports the full goal with a customer's id, so the first row must hold a quest that such
        // a deed fits.
        Tracker.UpdateQuest(row.activeQuestItem!.questType, row.activeQuestItem.value, Characters.Customer.id, "");
        // Two finished daily quests are enough to enable the day's button, and the window must
        // notice it without being opened again.
        FinishDailyQuests(2);
        World.WaitUntil(() => row.claimButton.IsUsable, 5);
        Assert.True(DailyQuests.claimButton.IsEnabled);
    }

    [Fact]
    public void A_quest_to_spend_money_is_done_when_nothing_is_left_to_buy()
    {
        StartAndWalk();
        var quest = LaundryRemoteConfig.Current.quests.FindLast(quest => quest is { questType: QuestType.SpendCurrency, itemId: "carpet_money" })!;
        Assert.False(Tracker.HasConditionPassed(quest));
        // Records all buildings as unlocked without buying them. No money is spent, so the quest
        // can only be done because nothing is left to spend it on.
        foreach (var item in Buildings.All) GameManager.Instance.activityTracker.Save($"building_{item.id}_unlocked", value: true);
        // With all others claimed, GetNextQuest can return only this quest.
        foreach (var other in LaundryRemoteConfig.Current.quests.Where(other => other != quest)) Tracker.QuestProgressions[other].hasClaimed = true;
        Rows[0].ResetProps(Tracker.GetNextQuest(isDailyQuest: false));
        OpenAndCloseQuests();
        Assert.Equal((quest, true), (Rows[0].activeQuestItem, Tracker.questionMarkGo.Active));
        // Empties the other rows, so that the claim below leaves no quest at all and the sign that
        // all are done has to appear. It must still be hidden before that claim.
        foreach (var row in Rows.Skip(1)) row.ResetProps(null);
        OpenQuests();
        Assert.False(Tracker.normalQuestController.allQuestsDoneGo.Active);
        Press(Rows[0].claimButton);
        World.RunUntilPaid();
        // The reward is the only money there is, so the total equals it exactly.
        Assert.Equal(quest.rewardItem!.Value, IdleInventory.TotalMoney);
        Assert.True(Tracker.normalQuestController.allQuestsDoneGo.Active);
    }

    [Fact]
    public void A_quest_to_hire_workers_counts_those_who_were_hired_before()
    {
        StartAndWalk();
        // Hired before the quest is looked at and not reported through UpdateQuest by the test, so
        // their number has to be counted for it.
        for (int i = 0; i < 2; i++) IdleInventory.GetNewCharacter(Characters.CleanClothesCarrier);
        var quest = LaundryRemoteConfig.Current.quests.Find(quest => quest is { questType: QuestType.BuyItem, itemId: "worker_clean" })!;
        foreach (var other in LaundryRemoteConfig.Current.quests.Where(other => other != quest)) Tracker.QuestProgressions[other].hasClaimed = true;
        Assert.Equal((quest, true), (Tracker.GetNextQuest(isDailyQuest: false), Tracker.HasQuestCompeted(quest)));
    }

    [Fact]
    public void Workers_from_a_pack_count_for_the_quest_to_hire_them()
    {
        StartAndWalk();
        var quest = LaundryRemoteConfig.Current.quests.Find(quest => quest is { questType: QuestType.BuyItem, itemId: "worker_dirty" })!;
        // A deed counts only for a quest whose turn has come, so this must be set before the pack
        // is bought.
        Tracker.QuestProgressions[quest].hasSelected = true;
        AdditionalWorkerHandler.BuyAdditionalWorker();
        Assert.True(Tracker.HasQuestCompeted(quest));
    }

    [Fact]
    public void A_quest_to_hire_workers_waits_until_there_is_room_for_them()
    {
        StartAndWalk();
        // Three are hired and the quest asks for four. A lack of room for the fourth must not pass
        // for a finished quest.
        for (int i = 0; i < 3; i++) IdleInventory.GetNewCharacter(Characters.CleanClothesCarrier);
        var quest = LaundryRemoteConfig.Current.quests.Find(quest => quest is { questType: QuestType.BuyItem, itemId: "worker_clean", value: 4 });
        Assert.False(Tracker.IsFinished(quest));
    }

    /// <summary>
    /// The first id has only to be part of the reported one: "worker" fits "worker_clean", and an
    /// empty id fits "vip", but "dirty_cloth" does not fit "clean_cloth". A second id, where the
    /// quest has one, must fit too: "Income" refuses "MovementSpeed", while null accepts it.
    /// </summary>
    [Theory]
    [InlineData(QuestType.BuyItem, "worker", null, "worker_clean", "", true)]
    [InlineData(QuestType.ServeCustomer, "", null, "vip", "", true)]
    [InlineData(QuestType.UpgradeItem, "you", "Income", "you", "MovementSpeed", false)]
    [InlineData(QuestType.UpgradeItem, "you", null, "you", "MovementSpeed", true)]
    [InlineData(QuestType.CollectItem, "dirty_cloth", null, "clean_cloth", "", false)]
    public void A_deed_only_counts_for_quests_that_ask_for_it(
        QuestType type, string id, string? id2, string reported, string reported2, bool isCounted)
    {
        StartAndWalk();
        // The goal of 5 lies above the 2 reported, so the quest stays open and shows the plain
        // sum.
        var quest = new QuestItem { questType = type, itemId = id, itemId2 = id2, value = 5 };
        Tracker.QuestProgressions.Add(quest, new() { hasSelected = true });
        Tracker.UpdateQuest(type, 2, reported, reported2);
        Assert.Equal(isCounted ? 2 : 0, Tracker.GetQuestValue(quest));
    }

    [Fact]
    public void A_deed_counts_for_no_quest_whose_turn_has_not_come()
    {
        StartAndWalk();
        var quest = new QuestItem { questType = QuestType.ServeCustomer, itemId = "", value = 5 };
        // Here hasSelected keeps its default of false. That is the one difference from the "vip"
        // case above, where the same deed counts 2.
        Tracker.QuestProgressions.Add(quest, new());
        Tracker.UpdateQuest(QuestType.ServeCustomer, 2, "vip", "");
        Assert.Equal(0, Tracker.GetQuestValue(quest));
    }

    [Fact]
    public void Earning_and_spending_money_counts_for_quests_that_ask_for_it()
    {
        StartAndWalk();
        QuestItem earning = new() { questType = QuestType.EarnCurrency, itemId = "money", value = 100 },
            spending = new() { questType = QuestType.SpendCurrency, itemId = "money", value = 100 };
        // Both quests watch the same currency, so a mix-up would show: spending 10 must not bring
        // the earned 30 down to 20, nor may earning count as spending.
        foreach (var quest in new[] { earning, spending }) Tracker.QuestProgressions.Add(quest, new() { hasSelected = true });
        IdleInventory.EarnMoney(30);
        IdleInventory.SpendMoney(10);
        Assert.Equal((30, 10), (Tracker.GetQuestValue(earning), Tracker.GetQuestValue(spending)));
    }

    [Fact]
    public void What_another_business_earns_counts_for_no_quest_of_the_laundry()
    {
        StartAndWalk();
        var quest = new QuestItem { questType = QuestType.EarnCurrency, itemId = "money", value = 100 };
        Tracker.QuestProgressions.Add(quest, new() { hasSelected = true });
        Visit(SceneType.Carpet);
        // The money of the carpet business is named explicitly. The quest asks for "money", which
        // is the laundry's, and so stays at 0 where 30 would otherwise be counted.
        IdleInventory.EarnMoney(30, Business.Of(SceneType.Carpet).Money);
        Assert.Equal(0, Tracker.GetQuestValue(quest));
    }

    [Theory]
    [InlineData("cashier", RewardOfferType.Cashier)]
    [InlineData("helper_slapper", RewardOfferType.Slapper)]
    public void A_quest_to_hire_somebody_is_done_once_he_is_there(string id, RewardOfferType type)
    {
        StartAndWalk();
        LaundryLesson.End();
        var quest = new QuestItem { questType = QuestType.GetRewarded, itemId = id, value = 1 };
        var offers = LaundryManager.Instance.rewardOfferManager!;
        // The offer is on show before the first check, so that merely being offered somebody does
        // not count as having him.
        offers._rewardOffers[type].Show(true);
        Assert.False(Tracker.HasConditionPassed(quest));
        offers.EarnRewardedForFree(type);
        World.RunUntilWindowsRest();
        // The quest was not added to the progressions, so the answer must come from who is there
        // and not from recorded deeds.
        Assert.True(Tracker.HasConditionPassed(quest));
    }

    [Fact]
    public void A_quest_for_an_upgrade_is_done_when_there_is_none_left()
    {
        StartAndWalk();
        var quest = LaundryRemoteConfig.Current.quests.First(quest => quest is { questType: QuestType.UpgradeItem, itemId2: not null });
        var levels = IdleInventory.GetCharacterData(Characters.All.First(kind => kind.id == quest.itemId)).upgrades[quest.itemId2!];
        Assert.False(Tracker.HasConditionPassed(quest));
        // Sets the level to the number of upgrades, which means that none is left: with 10
        // upgrades, level 10. No deed is reported, so the condition has to look at the level
        // itself.
        levels.currentLevel = levels.upgrades.Count;
        Assert.True(Tracker.HasConditionPassed(quest));
    }

    [Fact]
    public void Quests_that_have_come_since_the_last_game_follow_those_that_are_known()
    {
        StartInLaundry();
        var known = Tracker.QuestProgressions.Keys.ToList();
        Restart();
        // The changes below must fall between the arrival of the configuration and the start of
        // the game, where the saved progress meets the configured quests.
        WaitForConfiguration();
        LaundryRemoteConfig.Current.quests[0].questDescription = "In other words";
        // Put in front on purpose: the new quest must still end up behind the known ones, or those
        // would lose their turn.
        LaundryRemoteConfig.Current.quests.Insert(0, new() { questType = QuestType.ServeCustomer, value = 7 });
        WaitForGame();
        // The saved quest is recognised though its description has changed, and takes over the new
        // words.
        Assert.Equal("In other words", Tracker.QuestProgressions.Keys.First().questDescription);
        // The known values keep their order and the new one follows: 1 and 3 would become 1, 3 and
        // 7.
        Assert.Equal([.. known.Select(static quest => quest.value), 7], Tracker.QuestProgressions.Keys.Select(static quest => quest.value));
    }

    /// <summary>A mistyped id would block a row for ever.</summary>
    [Fact]
    public void Everything_that_the_shipped_quests_ask_for_exists()
    {
        StartAndWalk();
        foreach (var quest in LaundryRemoteConfig.Current.quests.Concat(LaundryRemoteConfig.Current.dailyQuests))
        {
            string id = quest.itemId!;
            // The kind of quest decides where its id is looked up. A building needs the exact id
            // and matchId, an upgrade needs at least one level to buy, and for collected things a
            // part of the id will do. Other kinds must have an empty id; null fails.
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
            // The description may have 26 characters at most. It is also the message, so a failure
            // names the quest at fault.
            Assert.True(exists && quest.questDescription!.Length <= 26, quest.questDescription);
        }
    }

    /// <summary>
    /// Gives null when no row shows the building's quest, which is how tests see that a claimed one
    /// is gone. The rows must all be filled up to the match, since an empty one has no id to
    /// compare.
    /// </summary>
    static QuestUI? FindRow(BuildingItem building) => Rows.Find(row => row.activeQuestItem!.itemId == building.id);

    /// <summary>Buys what a quest asks for and opens their window.</summary>
    QuestUI FinishQuest()
    {
        // Unlocked before the window opens, so that the row is already finished when it is filled.
        CurrentScene.Unlock(Buildings.StaffRoom);
        OpenQuests();
        return FindRow(Buildings.StaffRoom)!;
    }
}
