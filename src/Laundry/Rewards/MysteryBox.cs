namespace _Game.Scripts;

/// <summary>The mystery box as it stands in the world. Its object comes and goes with the offer; its popup shows and hides the model.</summary>
public sealed class MysteryBox : Component
{
    /// <summary>What makes up the box in the world.</summary>
    public List<SceneObject> worldObjects = [];

    static bool IsOnScreenOnly => GameManager.configs.mysteryRewardShowingState == RewardShowingStates.UI;

    /// <summary>A box that is only offered on the screen never shows in the world.</summary>
    public void SetWorldObjects(bool isShown)
    {
        foreach (var part in worldObjects) part.Active = isShown && !IsOnScreenOnly;
    }

    protected override void OnEnable() => SetWorldObjects(true);
}

/// <summary>Opens the lid of a mystery box once and closes it once. Called by whoever shows its popup; a box that comes anew is closed.</summary>
public sealed class MysteryBoxAnimatorController : Component
{
    public MysteryBoxLook model = null!;

    bool _isOpened;

    public void OpenBox()
    {
        if (_isOpened) return;
        _isOpened = true;
        model.Open();
        PopConfetti();
    }

    public void CloseBox()
    {
        if (!_isOpened) return;
        _isOpened = false;
        model.Close();
    }

    public void PopConfetti() => model.Burst();

    protected override void OnEnable() => CloseBox();
}
