using PlovikStudio.ArcadeIdleSystem.Configs;
using PlovikStudio.ArcadeIdleSystem.Utils;
using PlovikStudio.UIElements;
using Quenvar.Engine;

namespace PlovikStudio.ArcadeIdleSystem.Buildings;

// What a building shows in each of its states.
public partial class Building
{
    const float DefaultShowSeconds = 0.25f;

    public OpenerMethod openerMethod = OpenerMethod.ScaleUpDown;

    /// <summary>Switches the objects at once instead of animating them.</summary>
    public bool ByPassOpeningAnim;

    /// <summary>For the opening that ends in a leap.</summary>
    public ParticleBurst? dirtyPoofParticle;

    public List<BuildingObjects> buildingObjects = [];

    /// <summary>By level; the last entry also serves all levels beyond.</summary>
    public List<BuildingLevelUpgradeObjects> levelUpgradeObjects = [];

    public BuildingLevelUpgradeObjects CurrentLevelUpgradeObjects =>
        levelUpgradeObjects[Math.Min(persistData.currentLevel, levelUpgradeObjects.Count - 1)];

    Action? _onEnabled;

    float ShowSeconds => _opener ? _opener.showItemDuration : DefaultShowSeconds;
    bool IsZoneClosed => !persistData.available || persistData.unlocked;
    bool HasLevelObjects => persistData.currentLevel > 0 && levelUpgradeObjects.Count > 0;

    /// <summary>Lets everything appear or go that the record asks for.</summary>
    public virtual void TweenObjects()
    {
        if (_opener == null) return;
        if (buildingObjects.Count == 0) _opener.onFinishOpenings.Raise();
        foreach (var group in buildingObjects)
        {
            var (shown, hidden) = persistData.unlocked ? (group.openObjects, group.hideObjects) : (group.hideObjects, group.openObjects);
            if (persistData.unlocked && ByPassOpeningAnim)
            {
                _opener.SetAllObjectsActive(false, hidden);
                _opener.SetAllObjectsActive(true, shown);
                continue;
            }
            _opener.HideObjects(hidden);
            _opener.ShowObjects(openerMethod, dirtyPoofParticle, null, shown);
        }
        if (!HasLevelObjects) return;
        var current = CurrentLevelUpgradeObjects;
        foreach (var level in levelUpgradeObjects)
            if (level != current) _opener.HideObjects(level.objects);
        _opener.ShowObjects(openerMethod, dirtyPoofParticle, null, current.objects);
    }

    /// <summary>Lets the zones follow the record, and then does what comes next. A switched-off building waits with it until it is on again.</summary>
    public void UpdateZones(Action? onComplete = null)
    {
        bool popsUp = onComplete != null && persistData.unlocked && Object.ActiveInScene;
        if (waitZone && !popsUp) waitZone.Object.Active = persistData.unlocked;
        UpdateUpgradePopup();
        if (!Object.ActiveInScene)
        {
            _onEnabled = onComplete ?? _onEnabled;
            return;
        }
        if (dropZone) dropZone.Refresh(ShowSeconds, IsZoneClosed);
        onComplete?.Invoke();
        if (waitZone && popsUp) ItemAnimation.ShowObjects(false, ShowSeconds, null, openerMethod, null, null, [waitZone.Object]);
    }

    void SetInitialObjectStates()
    {
        foreach (var group in buildingObjects)
        {
            foreach (var place in group.openObjects) place.Active = persistData.unlocked;
            foreach (var place in group.hideObjects) place.Active = !persistData.unlocked;
        }
        if (!HasLevelObjects) return;
        var current = CurrentLevelUpgradeObjects;
        foreach (var level in levelUpgradeObjects)
            foreach (var place in level.objects) place.Active = level == current;
    }

    void SetInitialZoneStates()
    {
        if (waitZone) waitZone.Object.Active = persistData.unlocked;
        if (dropZone) dropZone.SetInitialFields(IsZoneClosed);
        UpdateUpgradePopup();
    }

    /// <summary>Gone at the last level, but not while somebody reads it: it then goes by itself.</summary>
    void UpdateUpgradePopup()
    {
        if (buildingUpgradePopup && buildingUpgradePopup.popup.state != Popup.State.Showing)
            buildingUpgradePopup.Object.Active = persistData.unlocked && !persistData.IsMaxLevel;
    }

    void OnFinishOpenings()
    {
        if (!_isUnlockedNow) return;
        _isUnlockedNow = false;
        IdleInventory.OnBuildingUnlock(this);
        BuildingReports.Send(
            this, "unlock", persistData.cost.costType, null, persistData.id is "washing_machine_2" or "self_service" or "next_room" or "shoe_room");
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
