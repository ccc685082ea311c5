namespace _Game.Scripts;

/// <summary>Something that stands in the world for a while and can be had for a rewarded view or tickets. Its manager lets it come and go.</summary>
public sealed class RewardOffer
{
    /// <summary>It stays until it is taken, once and for all.</summary>
    public bool isNoneConsumable;

    /// <summary>One of several that take turns.</summary>
    public bool isRideable;

    /// <summary>A countdown on the screen promises it, so it comes even if it can't be had.</summary>
    public bool isAnnounced;

    /// <summary>The player is led to it in another way than by the camera's first look.</summary>
    public bool isSeenLater;

    /// <summary>What the configuration says of the next two fields. Needed by all that come on a timer of their own.</summary>
    public Func<(float First, float Later)>? pauses;

    /// <summary>Seconds before it comes for the first time, and before each later time.</summary>
    public float spawnDuration, repeatDuration;

    /// <summary>Asked once, when the offers of the business begin: without it this one doesn't.</summary>
    public Func<bool>? condition;

    /// <summary>Shown and hidden as a whole.</summary>
    public SceneObject content = null!;

    /// <summary>Where it is accepted. Its object holds nothing else than what invites to that.</summary>
    public RewardPopupZone rewardPopupZone = null!;

    public RewardOfferType type;

    /// <summary>What has to be open before it makes sense.</summary>
    public Building? room;

    ISpawnedRewarded? _spawnedRewarded;
    SpawnPoint? _spawnPoint;

    /// <summary>Taken, and still at work.</summary>
    public bool IsWorking => _spawnedRewarded.IsAlive() && _spawnedRewarded.IsWorking;

    /// <summary>Somebody reads what it says.</summary>
    public bool IsBeingRead => rewardPopupZone.popup.state == Popup.State.Showing;

    public void Init(RewardOfferType kind, Action<RewardOffer> onRewarded)
    {
        type = kind;
        if (pauses is not null) (spawnDuration, repeatDuration) = pauses();
        else if (!isNoneConsumable && !isRideable) Log.Error($"Nothing says when the offer {kind} comes and how often.");
        _spawnedRewarded = content.FindInChildren<ISpawnedRewarded>(inactive: true);
        rewardPopupZone.onRewardComplete.Add(() => onRewarded(this));
    }

    /// <summary>Who is at work stays, but can't be had a second time.</summary>
    public void Show(bool isActive)
    {
        if (!isActive) SetSpawnPoint(null);
        bool isWorking = IsWorking;
        // The invitation of a lasting offer goes and comes with what was offered.
        if (!isNoneConsumable) rewardPopupZone.Object.Active = isActive && !isWorking;
        if (isWorking) return;
        content.Active = isActive;
        if (isActive && _spawnedRewarded.IsAlive()) _spawnedRewarded.OnSpawn();
    }

    /// <summary>Moves it to a free place, which is taken until it is hidden.</summary>
    public void SetSpawnPoint(SpawnPoint? point)
    {
        _spawnPoint?.IsEmpty = true;
        _spawnPoint = point;
        if (point is null) return;
        point.IsEmpty = false;
        content.Position = point.place.Position with { Y = content.Position.Y };
    }
}
