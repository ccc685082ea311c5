/*
 * Checks when the laundry's screen offers a worker for an ad, whom it offers, and what ends an
 * offer. The constructor prepares a finished tutorial and ads that count as watched at once. Grow
 * then gives the reason for offers to begin, and WaitFor runs the world until the wanted kind has
 * its turn. Tests that expect nobody watch for a whole RoundSeconds, since a shorter time might
 * just miss a turn.
 */
namespace Quenvar.Tests;

/// <summary>Buttons on the laundry's screen that offer a worker for an ad, one kind after the other.</summary>
public sealed class HelperOfferTests : GameRun
{
    /// <summary>Seconds in which every kind has had its turn.</summary>
    const float RoundSeconds = 100;

    public HelperOfferTests()
    {
        StartInLaundry();
        // Both flags are set in one go; tests that need a running tutorial or a refused ad take
        // theirs back.
        EasyTutorial.Instance.IsTutorialCompleted = AdsManager.isSkippingRewardedAd = true;
    }

    static RewardedButtons Offers => Scenes.FindFirst<RewardedButtons>()!;

    static bool IsAnybodyOffered => Offers.rewardedButtons.Exists(IsOffered);

    [Fact]
    public void Nobody_is_offered_before_the_laundry_has_grown() => World.AssertStays(() => !IsAnybodyOffered, RoundSeconds);

    [Fact]
    public void Nobody_is_offered_during_a_tutorial()
    {
        // The constructor has set this to true; it has to be undone before Grow, or an offer could
        // begin at once.
        EasyTutorial.Instance.IsTutorialCompleted = false;
        Grow();
        World.AssertStays(() => !IsAnybodyOffered, RoundSeconds);
    }

    [Fact]
    public void Nobody_is_offered_before_the_mirror_and_somebody_after_it()
    {
        Grow();
        SkinChangeController.Instance.GoToWardrobe();
        World.AssertStays(() => !IsAnybodyOffered, RoundSeconds);
        SkinChangeController.Instance.GoBackFromWardrobe();
        // The growth happened before the wardrobe, so it must not be forgotten while the offers
        // were held back.
        World.WaitUntil(() => IsAnybodyOffered, RoundSeconds);
    }

    [Fact]
    public void An_offer_makes_room_for_the_wardrobe()
    {
        Grow();
        var offer = WaitFor(Characters.CleanClothesCarrier);
        SkinChangeController.Instance.GoToWardrobe();
        // This offer was already on the screen, so the wardrobe has to remove it and not merely
        // hold back new ones.
        World.WaitUntil(() => !IsOffered(offer), 3);
    }

    [Fact]
    public void Whoever_watches_the_ad_gets_the_worker_and_has_to_wait_for_the_next_of_his_kind()
    {
        Grow();
        var offer = WaitFor(Characters.CleanClothesCarrier);
        Press(offer.button);
        Assert.Equal(1, IdleInventory.WorkerCount);
        World.WaitUntil(() => !IsOffered(offer), 1);
        // The configured wait is in minutes, and its first entry belongs to the first hiring. Two
        // seconds come off because the line above has used up some of the time: 5 minutes would be
        // watched for 298 seconds.
        World.AssertStays(() => !IsOffered(offer), LaundryRemoteConfig.Current.workerBuyCoolDowns[Characters.CleanClothesCarrier.id][0] * 60 - 2);
    }

    [Fact]
    public void Quests_hear_of_whoever_is_hired_by_an_ad()
    {
        var hired = new List<string>();
        PlayerDeeds.onDone += (kind, _, id, _) => { if (kind == QuestType.BuyItem) hired.Add(id); };
        Grow();
        Press(WaitFor(Characters.CleanClothesCarrier).button);
        // The whole list is compared, so a hiring that is reported twice fails as well.
        Assert.Equal([Characters.CleanClothesCarrier.id], hired);
    }

    [Fact]
    public void Nobody_is_hired_beyond_the_last_place_of_a_team()
    {
        Grow();
        var offer = WaitFor(Characters.CleanClothesCarrier);
        while (!offer.shopItem.IsMax) IdleInventory.GetNewCharacter(Characters.CleanClothesCarrier);
        // The team has been filled while the offer is still on the screen, so the press comes too
        // late and must not add anybody.
        int team = offer.shopItem.boughtCount;
        Press(offer.button);
        Assert.Equal(team, offer.shopItem.boughtCount);
    }

    [Fact]
    public void Whoever_turns_away_from_the_ad_gets_nobody()
    {
        Grow();
        var offer = WaitFor(Characters.CleanClothesCarrier);
        // Skipping has to be off, so that the ad is asked for and the answer "closed" counts.
        AdsManager.isSkippingRewardedAd = false;
        Settings.Current.Services.Ads.Answers.Add("closed");
        Press(offer.button);
        World.AssertStays(() => IdleInventory.WorkerCount == 0, 3);
    }

    [Fact]
    public void Nobody_is_offered_any_more_whom_the_player_has_just_hired_himself()
    {
        Grow();
        var offer = WaitFor(Characters.DirtyClothesCarrier);
        // Reports a hiring as the laundry does when the player buys a worker himself.
        LaundryManager.RaiseWorkerBought(Characters.DirtyClothesCarrier.id);
        World.WaitUntil(() => !IsOffered(offer), 1);
    }

    [Fact]
    public void An_offer_goes_after_its_time_and_the_next_kind_has_its_turn()
    {
        Grow();
        var offer = WaitFor(Characters.CleanClothesCarrier);
        World.WaitUntil(() => !IsOffered(offer), LaundryRemoteConfig.Current.workerButtonRevealDuration + 1);
        World.WaitUntil(() => IsAnybodyOffered, LaundryRemoteConfig.Current.workerButtonInterval + 1);
        // The offer that has come now has to be one of another kind.
        Assert.False(IsOffered(offer));
    }

    [Fact]
    public void Never_are_two_offered_at_once()
    {
        Grow();
        Offers.shoeRoom!.persistData.unlocked = true;
        Offers.OnBuildingUnlocked(Offers.shoeRoom); // a second reason to begin
        // None at all is fine at any moment, as between two turns; two would mean that both
        // reasons started a round of their own.
        World.AssertStays(static () => Offers.rewardedButtons.Count(IsOffered) < 2, RoundSeconds);
    }

    [Fact]
    public void Whoever_is_among_the_shoes_is_offered_somebody_for_them()
    {
        Offers.shoeRoom!.persistData.unlocked = true;
        Offers.OnBuildingUnlocked(Offers.shoeRoom);
        // The room decides whose turn it can be, and the wait below fails if the shoe carrier
        // never comes.
        GameManager.Instance.currentRoom = RoomType.Shoe;
        WaitFor(Characters.ShoeCarrier);
    }

    [Fact]
    public void Whoever_is_among_the_clothes_is_offered_nobody_for_shoes()
    {
        Grow();
        var forShoes = Offers.rewardedButtons.Find(static button => button.characterItem == Characters.ShoeCarrier)!;
        // Two rounds give the shoe carrier two chances to turn up by mistake.
        World.AssertStays(() => !IsOffered(forShoes), 2 * RoundSeconds);
    }

    [Fact]
    public void Somebody_is_offered_again_after_a_visit_elsewhere()
    {
        Grow();
        Visit(SceneType.SceneSelection, SceneType.Laundry);
        // The tutorial's flag is set again for the new visit, but Grow is not called again: the
        // laundry has to know by itself that it has grown.
        EasyTutorial.Instance.IsTutorialCompleted = true;
        World.WaitUntil(() => IsAnybodyOffered, RoundSeconds);
    }

    static bool IsOffered(RewardedButton offer) => offer.buttonObj.IsActiveInScene;

    /// <summary>As if more floor had been bought.</summary>
    static void Grow()
    {
        // The data is changed first and the handler called afterwards, so that it finds the room
        // unlocked when it looks.
        Offers.expandRoom!.persistData.unlocked = true;
        Offers.OnBuildingUnlocked(Offers.expandRoom);
    }

    RewardedButton WaitFor(CharacterItem kind)
    {
        // The button is in the list even while it is hidden, so it can be found before its turn
        // comes.
        var offer = Offers.rewardedButtons.Find(button => button.characterItem == kind)!;
        // A whole round is enough for any kind whose turn can come; the text names the missing
        // offer if it does not.
        World.WaitUntil(() => IsOffered(offer), RoundSeconds, $"the offer of {kind.id}");
        return offer;
    }
}
