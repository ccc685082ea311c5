/*
 * Gives the rest of the game access to the player's record, field by field. Getters read straight
 * from data, which LoadData replaces when the manager is created, so values read before that are
 * only defaults. Most setters go through Set, which stores the value and requests a delayed save,
 * even if the value is the same as before. The sound and music switches also raise an event for
 * their listeners. QuitDate and LastSelectedFoamerMachine skip the delay and write the record
 * immediately.
 */
using _Game.Scripts;
using PlovikStudio.Managers.Scene;
using Quenvar.Engine;

namespace PlovikStudio.Managers;

// One property for each thing that is remembered. Setting one asks for a save.
public sealed partial class PersistManager
{
    public bool PlayerOnInfiniteRideable { get => data.playerOnInfiniteRideable; set => Set(ref data.playerOnInfiniteRideable, value); }
    /// <summary>
    /// Start-up reads this to choose the first business. If the scene container it gets back is for
    /// another scene type, it stores that type here before loading.
    /// </summary>
    public SceneType currentScene { get => data.lastSceneType; set => Set(ref data.lastSceneType, value); }
    public bool IsTicketBought { get => data.isTicketBought; set => Set(ref data.isTicketBought, value); }
    public DateTime NextDailyRewardDate { get => data.nextDailyRewardDate; set => Set(ref data.nextDailyRewardDate, value); }
    public DateTime NextSubscriptionRewardDate { get => data.nextSubscriptionRewardDate; set => Set(ref data.nextSubscriptionRewardDate, value); }
    public DateTime TournamentEndTime { get => data.tournamentEndTime; set => Set(ref data.tournamentEndTime, value); }
    public DateTime DirtyWorkerCdEndTime { get => data.dirtyWorkerCdEndTime; set => Set(ref data.dirtyWorkerCdEndTime, value); }
    public DateTime CleanWorkerCdEndTime { get => data.cleanWorkerCdEndTime; set => Set(ref data.cleanWorkerCdEndTime, value); }
    public DateTime ShoeWorkerCdEndTime { get => data.shoeWorkerCdEndTime; set => Set(ref data.shoeWorkerCdEndTime, value); }
    public RoomType CurrentRoom { get => data.currentRoom; set => Set(ref data.currentRoom, value); }
    public bool HasCashierDemoUsed { get => data.hasCashierDemoUsed; set => Set(ref data.hasCashierDemoUsed, value); }
    public bool IsFirstVip { get => data.isFirstVip; set => Set(ref data.isFirstVip, value); }
    public bool IsFirstShoeVip { get => data.isFirstShoeVip; set => Set(ref data.isFirstShoeVip, value); }
    /// <summary>
    /// On a first run, ChangeFromRemoteConfigValues overwrites the field behind this property
    /// directly, without requesting a save itself.
    /// </summary>
    public bool HapticsEnabled { get => data.isHapticsEnabled; set => Set(ref data.isHapticsEnabled, value); }
    public bool IsMoneyBagShowed { get => data.isMoneyBagShowed; set => Set(ref data.isMoneyBagShowed, value); }
    public bool IsOnboardingDone { get => data.isOnboardingDone; set => Set(ref data.isOnboardingDone, value); }
    public bool DidSendNotification { get => data.didSendNotification; set => Set(ref data.didSendNotification, value); }
    public bool CanShowInter { get => data.canShowInter; set => Set(ref data.canShowInter, value); }
    public int OnboardingDoneNumber { get => data.onboardingDoneNumber; set => Set(ref data.onboardingDoneNumber, value); }
    public int ClaimedRewardCount { get => data.claimedRewardCount; set => Set(ref data.claimedRewardCount, value); }
    /// <summary>
    /// SaveDataInstantly hands the store a callback that sets this field to true, so it can change
    /// without this setter being called.
    /// </summary>
    public bool DidShowSelfCustomerHelpCamera { get => data.didShowSelfCustomerHelpCamera; set => Set(ref data.didShowSelfCustomerHelpCamera, value); }
    public bool IsSelfCustomerOnBoardingDone { get => data.isSelfCustomerOnboardingDone; set => Set(ref data.isSelfCustomerOnboardingDone, value); }
    public bool HasVistrelShowed { get => data.hasVistrelShowed; set => Set(ref data.hasVistrelShowed, value); }
    public int GameLevel { get => data.gameLevel; set => Set(ref data.gameLevel, value); }
    public int MysteryBoxCheatCount { get => data.mysteryBoxCheatCount; set => Set(ref data.mysteryBoxCheatCount, value); }
    public double AdRevenueTotal { get => data.adRevenueTotal; set => Set(ref data.adRevenueTotal, value); }
    /// <summary>
    /// No event tells of a change. RuntimeEnvImageAdder reads this when an image is enabled and
    /// tints it pink for Barbie or Ken, so an image already enabled isn't tinted again by it.
    /// </summary>
    public SkinTypes LastSelectedSkinType { get => data.lastSelectedSkinType; set => Set(ref data.lastSelectedSkinType, value); }
    public EnvironmentTypes LastSelectedEnvType { get => data.lastSelectedEnvType; set => Set(ref data.lastSelectedEnvType, value); }
    public string? LastSelectedPetType { get => data.lastSelectedPetType; set => Set(ref data.lastSelectedPetType, value); }

    public bool SoundsEnabled
    {
        get => data.isSoundEnabled;
        set
        {
            // The field must change before the event is raised, because SoundManager reads this
            // property to decide whether sound is on. A listener that starts a sound from within
            // the event would otherwise still meet the old setting.
            data.isSoundEnabled = value;
            onSoundStateChanged.Raise(value);
            SaveData();
        }
    }

    public bool MusicEnabled
    {
        get => data.isMusicEnabled;
        set
        {
            Set(ref data.isMusicEnabled, value);
            onMusicStateChanged.Raise(value);
        }
    }

    /// <summary>Written at once: it is set when the program may be about to end.</summary>
    public string? QuitDate
    {
        get => data.quitDate;
        set
        {
            // The whole record is written, so changes that still wait for the delayed save reach
            // the file too.
            data.quitDate = value;
            SaveDataInstantly();
        }
    }

    /// <summary>Written at once.</summary>
    public CarpetCleaningMachineType LastSelectedFoamerMachine
    {
        get => data.lastSelectedFoamerMachine;
        set
        {
            data.lastSelectedFoamerMachine = value;
            SaveDataInstantly();
        }
    }
}
