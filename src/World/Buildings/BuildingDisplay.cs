using PlovikStudio.ArcadeIdleSystem.Utils;

namespace Quenvar.World;

/// <summary>Shows what a building's record says: its objects, zones and panel. Owned by the building.</summary>
sealed class BuildingDisplay(Building building)
{
    const float DefaultShowSeconds = 0.25f;

    readonly BaseOpener? _opener = building.Find<BaseOpener>();

    /// <summary>What the building does next, once it is switched on again.</summary>
    Action? _onEnabled;

    public WiredEvent? OnFinishOpenings => _opener ? _opener.onFinishOpenings : null;

    public float ShowSeconds => _opener ? _opener.showItemDuration : DefaultShowSeconds;

    bool IsUnlocked => building.persistData.unlocked;
    bool IsZoneClosed => !building.persistData.available || IsUnlocked;
    bool HasLevelObjects => building.persistData.currentLevel > 0 && building.levelUpgradeObjects.Count > 0;

    /// <summary>Lets all objects of the building appear or go as its record asks for.</summary>
    public void TweenObjects()
    {
        if (_opener == null) return;
        if (building.buildingObjects.Count == 0) _opener.onFinishOpenings.Raise();
        foreach (var group in building.buildingObjects)
        {
            var (shown, hidden) = IsUnlocked ? (group.openObjects, group.hideObjects) : (group.hideObjects, group.openObjects);
            if (IsUnlocked && building.ByPassOpeningAnim)
            {
                _opener.SetAllObjectsActive(isActive: false, hidden);
                _opener.SetAllObjectsActive(isActive: true, shown);
                continue;
            }
            _opener.HideObjects(hidden);
            _opener.ShowObjects(building.openerMethod, building.dirtyPoofParticle, transformJumpObjects: null, shown);
        }
        if (!HasLevelObjects) return;
        var current = building.CurrentLevelUpgradeObjects;
        foreach (var level in building.levelUpgradeObjects)
            if (level != current) _opener.HideObjects(level.objects);
        _opener.ShowObjects(building.openerMethod, building.dirtyPoofParticle, transformJumpObjects: null, current.objects);
    }

    /// <summary>
    /// Lets the building's zones follow its record, and then does what comes next. A switched-off building waits with it until it is on again.
    /// </summary>
    public void UpdateZones(Action? onComplete)
    {
        var waitZone = building.waitZone;
        bool popsUp = onComplete != null && IsUnlocked && building.Object.IsActiveInScene;
        if (waitZone && !popsUp) waitZone.Object.Active = IsUnlocked;
        UpdateUpgradePopup();
        if (!building.Object.IsActiveInScene)
        {
            _onEnabled = onComplete ?? _onEnabled;
            return;
        }
        if (building.dropZone) building.dropZone.TweenFields(ShowSeconds, IsZoneClosed);
        onComplete?.Invoke();
        if (waitZone && popsUp)
            ItemAnimation.ShowObjects(hasRandomDelay: false, ShowSeconds, onComplete: null,
                building.openerMethod, particle: null, objectsAfterLeap: null, [waitZone.Object]);
    }

    /// <summary>Shows the building's objects and zones as they should be, without a motion.</summary>
    public void ShowAtOnce()
    {
        foreach (var group in building.buildingObjects)
        {
            foreach (var part in group.openObjects) part.Active = IsUnlocked;
            foreach (var part in group.hideObjects) part.Active = !IsUnlocked;
        }
        ShowZonesAtOnce();
        if (!HasLevelObjects) return;
        var current = building.CurrentLevelUpgradeObjects;
        foreach (var level in building.levelUpgradeObjects)
            foreach (var part in level.objects) part.Active = level == current;
    }

    /// <summary>Called when the building is switched on again: it may have been offered or bought meanwhile.</summary>
    public void OnEnabled()
    {
        ShowZonesAtOnce();
        var waiting = _onEnabled;
        _onEnabled = null;
        waiting?.Invoke();
    }

    void ShowZonesAtOnce()
    {
        if (building.waitZone) building.waitZone.Object.Active = IsUnlocked;
        if (building.dropZone) building.dropZone.SetInitialFields(IsZoneClosed);
        UpdateUpgradePopup();
    }

    /// <summary>Shows the panel that sells levels until the last one is reached. While somebody reads it, it stays and goes by itself.</summary>
    void UpdateUpgradePopup()
    {
        var panel = building.buildingUpgradePopup;
        if (panel && panel.popup.state != Popup.State.Showing) panel.Object.Active = IsUnlocked && !building.persistData.IsMaxLevel;
    }
}

/// <summary>What a building shows once it is bought, and what until then.</summary>
public sealed class BuildingObjects
{
    public List<SceneObject> openObjects = [], hideObjects = [];
}

/// <summary>What a building shows at one of its levels.</summary>
public sealed class BuildingLevelUpgradeObjects
{
    public List<SceneObject> objects = [];
}
