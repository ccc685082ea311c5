namespace _Game.Scripts;

/// <summary>
/// Offers free workers on the screen, one button at a time and in turn, for the room the player is in. Hears of unlocked buildings through
/// the economy's channel.
/// </summary>
public sealed class RewardedButtons : Component
{
    /// <summary>All buttons, in the order of their turns.</summary>
    public List<RewardedButton> rewardedButtons = [];

    public Building? expandRoom, shoeRoom, shoeExpand;

    public PlayerLocation playerLocation = null!;
    public SkinChangeController wardrobe = null!;

    Wait _rewardedButtonFirstShowWait = null!, _rewardedButtonInterval = null!;
    int _nextButtonIndex;
    bool _isWaiting;

    public static bool IsRoomUnlocked(Building? building) =>
        building != null && IdleInventory.persistentBuildings.GetValueOrDefault(building.BuildingKey) is { unlocked: true };

    /// <summary>Handler for the economy's channel of unlocked buildings.</summary>
    public void OnBuildingUnlocked(object? unlocked)
    {
        if (unlocked is not Building building) return;
        if (building == expandRoom || building == shoeExpand || building == shoeRoom) StartRoutine(StartChecking(_rewardedButtonFirstShowWait));
    }

    /// <summary>Called by a button when the next one may be offered.</summary>
    public void OnButtonClose() => StartRoutine(StartChecking(_rewardedButtonInterval));

    public IEnumerator StartChecking(Wait wait)
    {
        if (_isWaiting) yield break;
        while (true)
        {
            _isWaiting = true;
            yield return wait;
            _isWaiting = false;
            wait = _rewardedButtonInterval;
            var button = AdvanceToNextButton();
            if (button == null)
            {
                if (!IsRoomUnlocked(expandRoom) && !IsRoomUnlocked(shoeRoom)) yield break;
                continue;
            }
            _nextButtonIndex++;
            if (CanShow(button))
            {
                button.ActivateButtonAnim();
                yield break;
            }
            if (button.shopItem.IsReallyMax) rewardedButtons.Remove(button);
            if (rewardedButtons.Count == 0)
            {
                Scenes.Destroy(Object);
                yield break;
            }
        }
    }

    protected override void OnCreate()
    {
        _rewardedButtonFirstShowWait = Wait.Seconds(LaundryRemoteConfig.Current.workerButtonFirstShowDelay);
        _rewardedButtonInterval = Wait.Seconds(LaundryRemoteConfig.Current.workerButtonInterval);
        if (IsRoomUnlocked(expandRoom) || IsRoomUnlocked(shoeRoom)) StartRoutine(StartChecking(_rewardedButtonInterval));
    }

    /// <summary>
    /// Whether a button has somebody to offer now. Nobody is offered before the shoe tutorial is over, nor while the wardrobe is open.
    /// </summary>
    bool CanShow(RewardedButton button) =>
        !button.shopItem.IsMax && !wardrobe.HidesOffers && HireCoolDowns.EndOf(button.characterItem.id) is null
        && EasyTutorial.Instance && EasyTutorial.Instance.IsTutorialCompleted;

    /// <summary>The next button in turn that belongs to the room the player is in, if that room is open.</summary>
    RewardedButton? AdvanceToNextButton()
    {
        var room = playerLocation.Current;
        if (!IsRoomUnlocked(room == RoomType.Laundry ? expandRoom : shoeRoom)) return null;
        for (int i = 0; i < rewardedButtons.Count; i++)
        {
            var button = rewardedButtons[_nextButtonIndex % rewardedButtons.Count];
            if (button.roomType == room) return button;
            _nextButtonIndex++;
        }
        return null;
    }
}
