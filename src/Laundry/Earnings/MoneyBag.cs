namespace _Game.Scripts;

/// <summary>
/// A bag of money on offer, larger once the player has come further: the first larger one grows before his eyes. Told by its offer when it is
/// shown; the scene binds <see cref="EarnCurrency"/> to the acceptance.
/// </summary>
public sealed class MoneyBag : Component, ISpawnedRewarded
{
    const float GrowSeconds = 0.6f;
    const int CameraPriority = 6, UsualMoneyCount = 500;

    public CameraHandler cameras = null!;

    /// <summary>The small bag and the big one.</summary>
    public SceneObject smallBag = null!, bigBag = null!;

    /// <summary>Says how much money the bag holds, which flies from this text.</summary>
    public UiText moneyText = null!;

    /// <summary>The bag on its popup, with a picture for each size.</summary>
    public UiImage icon = null!;
    public Picture lvl1Sprite = null!, lvl2Sprite = null!;

    public RewardPopupZone rewardPopupZone = null!;
    public int moneyCount = UsualMoneyCount;

    public void SetMoneyCount() => moneyCount = PersistManager.Instance.GameLevel switch
    {
        1 => LaundryRemoteConfig.Current.moneyBagEarnValueLevel1,
        2 => LaundryRemoteConfig.Current.moneyBagEarnValueLevel2,
        3 => LaundryRemoteConfig.Current.moneyBagEarnValueLevel3,
        4 => LaundryRemoteConfig.Current.moneyBagEarnValueLevel4,
        _ => UsualMoneyCount,
    };

    public void OnSpawn()
    {
        bool isBig = PersistManager.Instance.GameLevel >= GameLevelHandler.ShoeRoomLevel;
        if (isBig && !PersistManager.Instance.IsMoneyBagShowed)
        {
            OnSpawnWithCamera();
            return;
        }
        if (isBig) TransformBag();
        ShowContent(isBig);
    }

    /// <summary>Lets the camera show the bag when it is large for the first time.</summary>
    public void OnSpawnWithCamera()
    {
        MakeMove();
        ShowContent(isBig: true);
    }

    /// <summary>Shows the player how the bag grows.</summary>
    public void MakeMove()
    {
        PersistManager.Instance.IsMoneyBagShowed = true;
        cameras.ShowObject(Object, priority: CameraPriority, onCameraBlendComplete: () =>
        {
            TransformBag();
            bigBag.ScaleTo(bigBag.LocalScale, GrowSeconds).From(smallBag.LocalScale).Ease(Ease.OutElastic);
        });
    }

    public void TransformBag()
    {
        smallBag.Active = false;
        bigBag.Active = true;
    }

    public void EarnCurrency() =>
        MenuManager.Instance.GetMoneyFloater(SceneType.Laundry).EarnCurrency(moneyText.Position, moneyCount, iconCount: 0, delay: 0);

    void ShowContent(bool isBig)
    {
        SetMoneyCount();
        rewardPopupZone.itemOutcome = isBig ? 2 : 1;
        icon.Picture = isBig ? lvl2Sprite : lvl1Sprite;
        moneyText.Text = $"+{Currency.Write(moneyCount)}";
    }
}
