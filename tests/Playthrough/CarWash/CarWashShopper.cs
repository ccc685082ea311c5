using _Game.Scripts.CarWashSystems.UserInterfaces;

namespace Quenvar.Playthrough;

/// <summary>
/// Spends the money of the car wash: always on the cheapest thing, be it a building, a worker or a level.
/// Deals with the windows that open on the way.
/// </summary>
/// <param name="usesEveryAd">An ad is watched as soon as one is ready, on the best that can be had for it.</param>
sealed class CarWashShopper(bool usesEveryAd)
{
    const float ReadSeconds = 0.7f;

    double _nextTap;

    /// <summary>Price of the cheapest thing on offer; null when all is bought.</summary>
    public static int? NextPrice => Buildings().Concat(Rows()).Min(offer => (int?)offer.Sale.Price);

    /// <summary>Where the cheapest thing is sold, once it can be paid.</summary>
    public Vector3? PlaceToBuy
    {
        get
        {
            if (usesEveryAd && BestPlaceForAd is { } gift) return gift;
            var cheapest = Buildings().Concat(Rows()).OrderBy(offer => offer.Sale.Price).FirstOrDefault();
            return cheapest.Sale.IsAlive() && cheapest.Sale.CanPay ? cheapest.Place : null;
        }
    }

    /// <summary>Whoever would like to be hired for good, then what lies about and helps for a while, or else the dearest row.</summary>
    static Vector3? BestPlaceForAd
    {
        get
        {
            if (Scenes.FindAll<HireableWorkerZone>().Find(zone => zone.IsOpen) is var zone && zone) return zone.Position;
            if (Scenes.FindAll<CarwashRewarded>().Find(boost => boost.IsZoneActive) is var boost && boost)
                return boost.RewardedZone.Transform.Position;
            var dearest = Rows().OrderByDescending(offer => offer.Sale.Price).FirstOrDefault();
            return AdsManager.Instance.CanReward && dearest.Sale.IsAlive() ? dearest.Place : null;
        }
    }

    static CarWashSceneController CarWash => CarWashSceneController.Current;

    /// <summary>True while a window is open, which keeps both hands busy.</summary>
    /// <param name="isBuying">Otherwise he only closes it.</param>
    public bool Shop(PlayerHands hands, bool isBuying = true)
    {
        if (!Ui.HasWindow) return false;
        if (PopupShopper.OpenWindow is var other && other) return !other.closeButton || Tap(hands, other.closeButton);
        if (Scenes.FindAll<HireableWorkerPopup>().Find(popup => popup.IsOpen) is var offer && offer)
            return Tap(hands, isBuying ? offer.offerButtons.rewardedButton : offer.closeButton);
        if (Scenes.FindAll<RewardedPopup>().Find(popup => popup.IsOpen) is var boost && boost)
            return Tap(hands, isBuying ? boost.offerButtons.rewardedButton : boost.closeButton);
        if (Scenes.FindAll<SalesPopup>().Find(popup => popup.canvasGroup.Object.Active) is var window && !window) return false;
        if (!isBuying) return Tap(hands, window.closeButton);
        if (usesEveryAd && AdsManager.Instance.CanReward
            && Offers(window, default).OrderByDescending(offer => offer.Sale.Price).FirstOrDefault().Sale is RowSeller gift)
            return Tap(hands, gift.Find<CarwashUpgradeRect>()!.rewardButton);
        var cheapest = RowsOf(window).Where(row => row.CanPay).MinBy(row => row.Price);
        return Tap(hands, cheapest ? cheapest.Find<CarwashUpgradeRect>()!.buyButton : window.closeButton);
    }

    static IEnumerable<(IForSale Sale, Vector3 Place)> Buildings() =>
        from building in Scenes.FindAll<Building>()
        where building.dropZone && building.dropZone.Price > 0
        select ((IForSale)building.dropZone!, building.dropZone!.Position);

    static IEnumerable<(IForSale Sale, Vector3 Place)> Rows()
    {
        var (staff, upgrades) = (CarWash.CarWashWorkerManager, CarWash.PlayerUpgradeController);
        if (!staff.carwashHrZone.Object.IsActiveInScene) return [];
        return Offers(staff.CarWashHrPopup, staff.carwashHrZone.Position)
            .Concat(Offers(upgrades.playerUpgradePopup, upgrades.playerUpgradeZone.Position));
    }

    static IEnumerable<(IForSale Sale, Vector3 Place)> Offers(SalesPopup window, Vector3 place) =>
        RowsOf(window).Where(row => !row.IsLocked && !row.IsMax).Select(row => ((IForSale)row, place));

    static List<RowSeller> RowsOf(SalesPopup window) => window.Object.FindAllInChildren<RowSeller>(includesInactive: true);

    bool Tap(PlayerHands hands, UiButton button)
    {
        hands.Stick = default;
        if (Clock.RealTime < _nextTap || hands.IsTapping || !button.IsUsable) return true;
        _nextTap = Clock.RealTime + ReadSeconds;
        hands.Tap(button.Rect.ScreenCentre);
        return true;
    }
}
