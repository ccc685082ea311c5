namespace _Game.Scripts;

/// <summary>The reward of gloves that let the player carry more. Its popup calls it; it shows by how much on its first frame.</summary>
public sealed class CapacityGloves : Component
{
    public UiText detailText = null!;

    /// <summary>Raised when the gloves are claimed, with the seconds that they last.</summary>
    public static event Action<float>? onCapacityGlovesClaimed;

    static CapacityGloves() => Statics.OnReset(() => onCapacityGlovesClaimed = null);

    public void OnRewardClaimed() => onCapacityGlovesClaimed.Raise(LaundryRemoteConfig.Current.glovesUsingDuration);

    protected override void OnStart() => detailText.Text = $"+{LaundryRemoteConfig.Current.gloveCapacityIncreaseValue}%";
}
