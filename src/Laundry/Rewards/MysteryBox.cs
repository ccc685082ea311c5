namespace _Game.Scripts;

/// <summary>The mystery box as it stands in the world. Its object comes and goes with the offer; its popup shows and hides the model.</summary>
public sealed class MysteryBox : Component
{
    /// <summary>What makes up the box in the world.</summary>
    public List<SceneObject> worldObjects = [];

    static bool IsOnScreenOnly => LaundryRemoteConfig.Current.mysteryRewardShowingState == RewardShowingStates.UI;

    /// <summary>Shows or hides the box in the world. One that is only offered on the screen never shows there.</summary>
    public void SetWorldObjects(bool isShown)
    {
        foreach (var part in worldObjects) part.Active = isShown && !IsOnScreenOnly;
    }

    protected override void OnEnable() => SetWorldObjects(true);
}
