namespace _Game.Scripts;

/// <summary>Gives a part of the interface another layout for players who have no ad breaks. Looks whenever it is switched on.</summary>
public sealed class IAPVisualController : Component
{
    public List<SceneObject> openingObjects = [], closingObjects = [];
    public List<PositionChanger> positionChangers = [];
    public List<ScaleChanger> scaleChangers = [];
    public List<SpaceChanger> spaceChangers = [];

    protected override void OnEnable()
    {
        if (!AdsManager.Instance.IsAdsOff) return;
        foreach (var change in scaleChangers) change.obj.Object.LocalScale = change.newScale;
        foreach (var opening in openingObjects) opening.Active = true;
        foreach (var closing in closingObjects) closing.Active = false;
        foreach (var change in positionChangers) change.obj.AnchoredPosition = new(change.newPos.X, change.newPos.Y);
        foreach (var change in spaceChangers)
        {
            change.layout.Spacing = change.newSpace;
            change.layout.Padding = change.layout.Padding with { Left = change.newLeft };
        }
    }
}

/// <summary>Another place for an element, for players who have no ad breaks.</summary>
public sealed record PositionChanger(UiRect obj, Vector3 newPos);

/// <summary>Another scale for an element, for players who have no ad breaks.</summary>
public sealed record ScaleChanger(UiRect obj, Vector3 newScale);

/// <summary>Another spacing and left margin for a row or column, for players who have no ad breaks.</summary>
public sealed record SpaceChanger(UiFlow layout, float newSpace, int newLeft);
