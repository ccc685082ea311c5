namespace _Game.Scripts;

/// <summary>An entry point of the daily rewards: removes itself where the configuration wants none of its kind.</summary>
public sealed class DailyRewardShowingStateController : Component
{
    /// <summary>Whether the entry point stands in the world or on the screen.</summary>
    public RewardShowingStates rewardShowingState;

    protected override void OnStart()
    {
        bool isWanted = LaundryRemoteConfig.Current.rewardShowingState switch
        {
            RewardShowingStates.None => false,
            RewardShowingStates.World => rewardShowingState != RewardShowingStates.UI,
            RewardShowingStates.UI => rewardShowingState != RewardShowingStates.World,
            _ => true,
        };
        if (isWanted) return;
        Scenes.Destroy(Object);
        MenuManager.Instance.RefreshButtons();
    }
}
