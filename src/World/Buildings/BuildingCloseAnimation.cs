namespace _Game.Scripts;

/// <summary>Draws the barrier on which it sits aside when its building is bought. One that was bought earlier has none.</summary>
public sealed class BuildingCloseAnimation : Component
{
    public Building building = null!;

    /// <summary>Depth and place of the barrier before and after.</summary>
    public (float From, float To) fromToScaleZ = (1, 0), fromToPosZ;

    public float duration = 0.6f;

    public void Animate()
    {
        this.ScaleZTo(fromToScaleZ.To, duration).From(fromToScaleZ.From).Ease(Ease.OutQuad);
        this.LocalMoveZTo(fromToPosZ.To, duration).From(fromToPosZ.From).Ease(Ease.OutQuad).OnComplete(() => Object.Active = false);
    }

    protected override void OnStart()
    {
        if (building.IsUnlocked) Object.Active = false;
        else building.onUnlocked.Add(Animate);
    }
}
