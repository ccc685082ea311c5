namespace Quenvar.Tests;

/// <summary>A whole game in which the laundry begins to offer things, and ads are always ready and skipped.</summary>
public abstract class LaundryOfferRun : GameRun
{
    protected static RewardOfferManager Offers => LaundryManager.Instance.rewardOfferManager!;

    protected static LaundryPlayerBrain Brain => GameManager.Instance.GetPlayerBrain<LaundryPlayerBrain>(SceneType.Laundry);

    /// <summary>After the first tutorial.</summary>
    protected void StartWithOffers(float frameSeconds = 1 / 60f)
    {
        StartAndWalk(frameSeconds: frameSeconds);
        AdsManager.isSkippingRewardedAd = true;
        LaundryLesson.End();
    }

    protected RewardOffer OpenOffer(RewardOfferType type)
    {
        var offer = Offers._rewardOffers[type];
        World.WaitUntil(() => offer.content.IsActiveInScene, 300, $"the offer {type}");
        offer.rewardPopupZone.popup.Show();
        World.RunUntilWindowsRest();
        return offer;
    }

    protected RewardOffer TakeOffer(RewardOfferType type)
    {
        var offer = OpenOffer(type);
        Press(offer.rewardPopupZone.rewardButton);
        return offer;
    }
}
