using PlovikStudio.ArcadeIdleSystem.Configs;
using PlovikStudio.ArcadeIdleSystem.Data;
using PlovikStudio.ArcadeIdleSystem.Items;
using PlovikStudio.EventBroadcastSystem;
using PlovikStudio.Managers;
using PlovikStudio.Utilities;
using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>An offer that is taken once and lasts. Remembers that under the id of its object. Its button calls <see cref="Reward"/>.</summary>
public sealed class NonConsumableRewardOffer : Component
{
    /// <summary>What there is to see while nobody has taken it.</summary>
    public SceneObject? ui;

    /// <summary>Who is hired by it.</summary>
    public CharacterItem idleItem = null!;

    /// <summary>Hears of it when it is taken.</summary>
    public ObjectEvent? onRewardOffer;

    public OfferPersistData persistData = new();

    public string DataKey { get; private set; } = "";

    public bool IsUnlocked => persistData.unlocked;

    /// <summary>Reads whether it was taken. Whoever needs to know at creation calls it; calling it again is harmless.</summary>
    public void Init()
    {
        DataKey = Find<UniqueMonoBehaviour>()!.UniqueID;
        persistData = SaveStore.LoadSafely(DataKey, IdleFiles.Offers, persistData);
        if (ui) ui.Active = !IsUnlocked;
    }

    public void Reward()
    {
        if (IsUnlocked) return;
        persistData.unlocked = true;
        SaveData();
        if (ui) ui.Active = false;
        onRewardOffer?.Raise(this);
    }

    protected override void OnCreate() => Init();

    void SaveData()
    {
        try
        {
            if (!SaveStore.SaveSafely(DataKey, IdleFiles.Offers, persistData)) AnalyticsManager.Instance.SendBugFixEvent(DataKey);
        }
        catch (Exception failure)
        {
            Log.Exception(failure, $"Saving the offer {DataKey}");
        }
    }
}
