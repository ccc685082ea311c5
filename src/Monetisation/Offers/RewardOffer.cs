namespace _Game.Scripts;

/// <summary>Something that stands in the world for a while and can be had for a rewarded ad or tickets. Its manager lets it come and go.</summary>
public sealed class RewardOffer
{
    /// <summary>The offer stays until it is taken, once and for all.</summary>
    public bool isNoneConsumable;

    /// <summary>The offer is one of several rides that take turns.</summary>
    public bool isRideable;

    /// <summary>A countdown on the screen promises the offer, so it comes as soon as it can be had.</summary>
    public bool isAnnounced;

    /// <summary>The player is led to the offer in another way than by the camera's first look.</summary>
    public bool skipsCameraIntroduction;

    /// <summary>
    /// Seconds before the offer comes for the first time and before each later time, as the configuration has them.
    /// Needed by all that come on a timer of their own.
    /// </summary>
    public Func<(float First, float Later)>? getPauses;

    /// <summary>Seconds before the offer comes for the first time, and before each later time.</summary>
    public float spawnDuration, repeatDuration;

    /// <summary>Asked once, when the offers of the business begin: if it says no, this offer never comes.</summary>
    public Func<bool>? canCome;

    /// <summary>Holds all that is seen of the offer.</summary>
    public SceneObject content = null!;

    /// <summary>Where the offer is accepted. Its object holds nothing else than what invites the player to that.</summary>
    public RewardPopupZone rewardPopupZone = null!;

    public RewardOfferType type;

    /// <summary>The room that has to be open before the offer makes sense.</summary>
    public Building? requiredRoom;

    ISpawnedRewarded? _spawnedRewarded;
    SpawnPoint? _spawnPoint;

    /// <summary>Whether the offer was taken and is still at work.</summary>
    public bool IsWorking => _spawnedRewarded.IsAlive() && _spawnedRewarded.IsWorking;

    /// <summary>Whether the offer has a place of its own to stand at.</summary>
    public bool HasPlace => _spawnPoint is not null;

    /// <summary>Whether the offer's popup is open.</summary>
    public bool IsBeingRead => rewardPopupZone.popup.state == Popup.State.Showing;

    public void Init(RewardOfferType kind, Action<RewardOffer> onRewarded)
    {
        type = kind;
        if (getPauses is not null) (spawnDuration, repeatDuration) = getPauses();
        else if (!isNoneConsumable && !isRideable) Log.Error($"Nothing says when the offer {kind} comes and how often.");
        _spawnedRewarded = content.FindInChildren<ISpawnedRewarded>(includesInactive: true);
        rewardPopupZone.onRewardComplete.Add(() => onRewarded(this));
    }

    /// <summary>Shows or hides the offer. One that is at work stays, but can't be had a second time.</summary>
    public void Show(bool isActive)
    {
        if (!isActive) SetSpawnPoint(null);
        bool isWorking = IsWorking;
        // The popup of a lasting offer goes and comes with what is offered.
        if (!isNoneConsumable) rewardPopupZone.Object.Active = isActive && !isWorking;
        if (isWorking) return;
        content.Active = isActive;
        if (isActive && _spawnedRewarded.IsAlive()) _spawnedRewarded.OnSpawn();
    }

    /// <summary>Moves the offer to a free place, which is taken until the offer is hidden.</summary>
    public void SetSpawnPoint(SpawnPoint? point)
    {
        _spawnPoint?.IsEmpty = true;
        _spawnPoint = point;
        if (point is null) return;
        point.IsEmpty = false;
        content.Position = point.marker.Position with { Y = content.Position.Y };
    }
}
