using System.Numerics;
using PlovikStudio.Managers;
using PlovikStudio.Managers.Scene;
using PlovikStudio.Utilities;
using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>The icons of rewards, and the place where one is handed out. Lives in the managers scene; its builder brings the pictures.</summary>
public sealed class IapController : Singleton<IapController>
{
    const float MinuteSeconds = 60;

    public IAPShop IAPShop = null!;

    /// <summary>From little to much, on plain ground and on coloured ground.</summary>
    public List<Picture> moneyLevelSprites = [], diamondLevelSprites = [], ticketLevelSprites = [],
        moneyLevelSprites2 = [], diamondLevelSprites2 = [], ticketLevelSprites2 = [];

    public List<Picture> superWorkerLevelSprites = [], closedRewardIcons = [];
    public Picture hoverboardSprite = null!, broomSprite = null!, flyingCarpetSprite = null!, bundleSprite = null!;

    public IInAppPurchaseShop InAppPurchaseShop => IAPShop;

    /// <param name="rewardType">What the icon shows.</param>
    /// <param name="level">How much of it.</param>
    /// <param name="hasBg">It lies on coloured ground.</param>
    public Picture GetIcon(RewardType rewardType, int level, bool hasBg)
    {
        return rewardType switch
        {
            RewardType.Money => Of(hasBg ? moneyLevelSprites2 : moneyLevelSprites),
            RewardType.Diamond => Of(hasBg ? diamondLevelSprites : diamondLevelSprites2),
            RewardType.Ticket => Of(hasBg ? ticketLevelSprites : ticketLevelSprites2),
            RewardType.SuperWorker => Of(superWorkerLevelSprites),
            RewardType.Hoverboard => hoverboardSprite,
            RewardType.Broom => broomSprite,
            RewardType.FlyingCarpet => flyingCarpetSprite,
            RewardType.Bundle => bundleSprite,
            _ => moneyLevelSprites[0],
        };

        Picture Of(List<Picture> levels) => levels[level % levels.Count];
    }

    /// <summary>Hands a reward out. What is paid flies to its counter from a place on the screen.</summary>
    public void ClaimReward(RewardItem item, Vector3 movePos)
    {
        switch (item.RewardType)
        {
            case RewardType.Money:
                MenuManager.Instance.GetMoneyFloater(SceneController.activeSceneType).EarnCurrency(movePos, item.Value, 0, 0);
                break;
            case RewardType.Diamond:
                MenuManager.Instance.DiamondFloater.EarnCurrency(movePos, item.Value, 0, 0);
                break;
            case RewardType.Ticket:
                MenuManager.Instance.TicketFloater.EarnCurrency(movePos, item.Value, 0, 0);
                break;
            case RewardType.SuperWorker:
                CallSuperWorker(item.Value * MinuteSeconds);
                break;
            case RewardType.Hoverboard:
                Ride(RewardOfferType.Hoverboard, item.Value);
                break;
            case RewardType.Broom:
                Ride(RewardOfferType.Broom, item.Value);
                break;
            case RewardType.FlyingCarpet:
                Ride(RewardOfferType.FlyingCarpet, item.Value);
                break;
        }
    }

    static void CallSuperWorker(float seconds)
    {
        var laundry = LaundryManager.Instance;
        if (laundry && laundry.rewardOfferManager && laundry.workerManager.superWorker)
        {
            laundry.rewardOfferManager.EarnRewardedForFree(RewardOfferType.SuperWorker);
            laundry.workerManager.superWorker.ChangeWorkDuration(seconds);
        }
        else Log.Error("There is no super worker here who could be a reward.");
    }

    /// <summary>Who rides without an end keeps that.</summary>
    static void Ride(RewardOfferType type, int minutes)
    {
        if (PersistManager.Instance.PlayerOnInfiniteRideable) return;
        GameManager.Instance.GetPlayerBrain<LaundryPlayerBrain>(SceneType.Laundry).UseRideable(type, false, minutes * MinuteSeconds);
    }
}
