namespace Quenvar.World;

/// <summary>Lets money rattle while somebody pays, and every purchase be heard and feel like what it costs. Lives in the managers scene.</summary>
public sealed class PurchaseSounds : Component
{
    const string SpendLoop = "money_spend";

    const float UnlockAmplitude = 0.8f, UnlockFrequency = 1;

    /// <summary>The price up to which a purchase is a small joy, and how much dearer each greater one is.</summary>
    const float CheapPrice = 40, PriceStepScale = 4;

    /// <summary>Sounds of a purchase, the richest last.</summary>
    public SoundClip?[] purchaseClips = [];

    protected override void OnEnable()
    {
        BuildingEvents.onBuildingUnlocked += OnBuildingUnlocked;
        BusinessPurchases.onBought += OnBought;
        OngoingPayment.onAnyChanged += FollowPayment;
    }

    protected override void OnDisable()
    {
        BuildingEvents.onBuildingUnlocked -= OnBuildingUnlocked;
        BusinessPurchases.onBought -= OnBought;
        OngoingPayment.onAnyChanged -= FollowPayment;
    }

    static void OnBuildingUnlocked(IBuilding building)
    {
        SoundManager.Instance.PlaySound(SoundType.ZoneUnlock);
        FeedbackManager.Instance.GenerateHaptic(UnlockAmplitude, UnlockFrequency);
    }

    static void FollowPayment()
    {
        if (OngoingPayment.IsAny) SoundManager.Instance.PlayLoopingSound(SpendLoop);
        else SoundManager.Instance.StopLoopingSound(SpendLoop);
    }

    void OnBought(int price, SceneObject? bought)
    {
        float grade = MathF.Log(MathF.Max(price, 1) / CheapPrice, PriceStepScale) + 1;
        if (purchaseClips.Length > 0) SoundManager.Instance.PlaySound(purchaseClips[(int)Math.Clamp(grade, 0, purchaseClips.Length - 1)]);
    }
}
