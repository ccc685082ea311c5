using PlovikStudio.ArcadeIdleSystem.Data;

namespace _Game.Scripts;

/// <summary>
/// An offer that is taken once and lasts. Remembers that under the id of its object. Its button calls <see cref="Reward"/>. One that can be tried
/// is lent the first time; whoever is hired says when that is over.
/// </summary>
public sealed class NonConsumableRewardOffer : Component
{
    /// <summary>What invites the player to take the offer, while he hasn't.</summary>
    public SceneObject? ui;

    /// <summary>The character who is hired by the offer.</summary>
    public CharacterItem idleItem = null!;

    /// <summary>Raised when the offer is taken.</summary>
    public ObjectEvent? onRewardOffer;

    /// <summary>Whether this is the offer that the configuration lets new players try.</summary>
    public bool hasTrial;

    public OfferPersistData persistData = new();

    public string DataKey { get; private set; } = "";

    /// <summary>Whether the offer is only lent for now.</summary>
    public bool IsOnTrial { get; private set; }

    /// <summary>Whether the player has what is offered, if only for a while.</summary>
    public bool IsUnlocked => persistData.unlocked || IsOnTrial;

    public bool CanBeTried => hasTrial && CashierTrial.IsLeft;

    /// <summary>Reads whether the offer was taken. Whoever needs to know at creation calls it; calling it again is harmless.</summary>
    public void Init()
    {
        DataKey = Find<UniqueMonoBehaviour>()!.UniqueID;
        persistData = SaveStore.LoadSafely(DataKey, IdleFiles.Offers, persistData);
        UpdateInvitation();
    }

    public void Reward()
    {
        if (IsUnlocked) return;
        IsOnTrial = CanBeTried;
        if (IsOnTrial) PersistManager.Instance.HasCashierDemoUsed = true;
        else
        {
            persistData.unlocked = true;
            SaveData();
        }
        UpdateInvitation();
        onRewardOffer?.Raise(this);
    }

    /// <summary>Ends the trial. From now on the offer can only be taken for good.</summary>
    public void EndTrial()
    {
        IsOnTrial = false;
        UpdateInvitation();
    }

    protected override void OnCreate() => Init();

    void UpdateInvitation()
    {
        if (ui) ui.Active = !IsUnlocked;
    }

    void SaveData()
    {
        try
        {
            SavedRecords.Save(DataKey, IdleFiles.Offers, persistData);
        }
        catch (Exception failure)
        {
            Log.Exception(failure, $"Saving the offer {DataKey}");
        }
    }
}
