/// <summary>The buildings that lead to a condition, the last of which fulfils it.</summary>
public sealed record CarpetProgressContainer(CarpetRoomOpeningCondition carpetRoomOpeningCondition, List<Building> buildings);

/// <summary>Shows for a moment, after each purchase that counts, how near the carpet shop is. Part of the laundry.</summary>
public sealed class CarpetOpeningProgressHandler : Component
{
    const float MinFillShare = 0.12f, MaxFillShare = 0.853f, NearlyFullShare = 0.9f, PopSeconds = 0.5f, FillDelay = 0.5f, FillSeconds = 1,
        LastLookSeconds = 0.75f, FadeSeconds = 0.5f, ShakeDegrees = 20, ShakeSeconds = 0.25f, ShakeDelay = 0.15f;

    const int ShakeSwingCount = 15;

    public List<CarpetProgressContainer> carpetProgressContainers = [];
    public UiGroup fillParent = null!;
    public UiImage fill = null!;

    /// <summary>Picture at the end of the bar, which shakes when that is near.</summary>
    public SceneObject target = null!;

    /// <summary>Fades the rest of the heads-up display, with which the bar goes.</summary>
    public UiFader fader = null!;

    /// <summary>Id of the carpet shop's house in town.</summary>
    public string carpetRoomId = "";

    List<Building> _buildingsToUnlock = [];

    public bool IsCarpetRoomUnlocked => IdleInventory.persistentBuildings.TryGetValue(carpetRoomId, out var record) && record.unlocked;

    float BoughtShare => _buildingsToUnlock.Count(static building => building.IsUnlocked) / (float)_buildingsToUnlock.Count;

    protected override void OnStart()
    {
        fillParent.Object.Active = false;
        var condition = LaundryRemoteConfig.Current.CarpetRoomOpeningCondition.carpetRoomOpeningCondition;
        fader.onClose.Add(Hide);
        if (condition == CarpetRoomOpeningCondition.None || IsCarpetRoomUnlocked || !LaundryRemoteConfig.Current.hasCarpetProgression) return;
        _buildingsToUnlock = carpetProgressContainers.Find(container => container.carpetRoomOpeningCondition == condition)?.buildings ?? [];
        fill.FillShare = float.Lerp(MinFillShare, MaxFillShare, BoughtShare);
        foreach (var building in _buildingsToUnlock)
            if (!building.IsUnlocked) building.onUnlocked.Add(OnBuildingUnlocked);
    }

    protected override void OnDestroy() => fader.onClose.Remove(Hide);

    void OnBuildingUnlocked()
    {
        float share = BoughtShare;
        fillParent.Object.Active = true;
        fillParent.Alpha = 1;
        var sequence = Tweens.Sequence(fillParent).Append(fillParent.ScaleTo(1, PopSeconds).From(Vector3.Zero).Ease(Ease.OutBack))
            .AppendPause(FillDelay).Append(fill.FillTo(float.Lerp(MinFillShare, MaxFillShare, share), FillSeconds));
        if (share >= NearlyFullShare) sequence.Call(Shake);
        sequence.AppendPause(LastLookSeconds).Call(Hide);
    }

    /// <summary>Hides the bar, also when the rest of the heads-up display goes because a story is told.</summary>
    void Hide()
    {
        if (!fillParent.Object.Active) return;
        Tweens.Kill(fillParent);
        fillParent.FadeTo(0, FadeSeconds).OnComplete(() => fillParent.Object.Active = false);
    }

    void Shake() => target.ShakeRotation(new(0, 0, ShakeDegrees), ShakeSeconds, ShakeSwingCount).Delay(ShakeDelay).Loops(2);
}
