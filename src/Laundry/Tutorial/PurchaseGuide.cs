using _Game.Scripts.Scripts_Glimrod;
using PlovikStudio.ArcadeIdleSystem.Tutorial;

namespace Quenvar.Laundry;

/// <summary>
/// Leads whoever has learnt the laundry to the first thing that he can buy, by way of more work and the money that lies there. Part of the scene;
/// looks a few times a second until something has been bought.
/// </summary>
public sealed class PurchaseGuide : Component
{
    const float CheckPause = 0.25f;

    /// <summary>The pile of what customers have paid.</summary>
    public CurrencyStorage earnings = null!;

    /// <summary>Arrow that hovers over the goal.</summary>
    public SceneObject arrow = null!;

    /// <summary>Line on the floor from the player to the goal, if the configuration wants one.</summary>
    public OnBoardingDash line = null!;

    /// <summary>Ring round the player, who looks like one more customer until he has done something.</summary>
    public SceneObject ring = null!;

    /// <summary>Arrow at the player's feet that points to the goal.</summary>
    public ArrowLooker arrowLooker = null!;

    /// <summary>Arrow on the screen that takes the place of all others, if the configuration prefers that.</summary>
    public WorldToCanvasTutorialArrow screenArrow = null!;

    List<DropZone> _zones = [];
    Tutorial? _tutorial;
    SceneObject? _goal;
    double _nextCheckTime;

    protected override void OnCreate() => SceneManager.WhenLeft(_ => Enabled = false);

    protected override void OnEnable() => BuildingEvents.onBuildingUnlocked += OnBought;

    protected override void OnDisable()
    {
        BuildingEvents.onBuildingUnlocked -= OnBought;
        LeadTo(null);
        ring.Active = false;
    }

    protected override void OnStart()
    {
        _zones = Scenes.FindAll<DropZone>(includesInactive: true).FindAll(static zone => zone.building.IsAlive());
        _tutorial = Scenes.FindFirst<Tutorial>(includesInactive: true);
        if (_zones.Exists(static zone => zone.building!.IsUnlocked)) Enabled = false;
    }

    protected override void OnFrame()
    {
        if (Clock.GameTime < _nextCheckTime) return;
        _nextCheckTime = Clock.GameTime + CheckPause;
        bool isLearning = !PersistManager.Instance.IsOnboardingDone || (_tutorial && _tutorial.currentTarget);
        LeadTo(isLearning ? null : FindGoal());
    }

    /// <summary>Where the player is led now. While there is too little money even with what lies there, that is the work he can do next.</summary>
    SceneObject? FindGoal()
    {
        DropZone? cheapest = null;
        foreach (var zone in _zones)
            if (zone.Price is { } price && (cheapest == null || price < cheapest.Price)) cheapest = zone;
        if (cheapest == null) return null;
        if (cheapest.CanPay) return cheapest.Object;
        if (IdleInventory.TotalMoney + earnings.totalMoneyInside >= cheapest.Price) return earnings.Object;
        return _tutorial ? _tutorial.FindWork() : null;
    }

    void LeadTo(SceneObject? goal)
    {
        if (goal == _goal) return;
        _goal = goal;
        bool isShown = goal;
        if (GuidanceStyle.HasScreenArrow)
        {
            screenArrow.LeadTo(goal);
            return;
        }
        arrow.Active = isShown;
        if (goal) arrow.Position = goal.Position;
        line.ChangeTarget(goal ? goal : arrow);
        line.ActivateOnBoarding(isShown && GuidanceStyle.HasFloorLine);
        arrowLooker.Object.Active = isShown;
        arrowLooker.target = goal;
    }

    void OnBought(IBuilding building) => Enabled = false;
}
