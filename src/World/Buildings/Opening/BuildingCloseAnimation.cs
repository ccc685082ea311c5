namespace _Game.Scripts;

/// <summary>Draws a barrier aside when its building is bought. Sits on the barrier; that of a building bought earlier isn't there.</summary>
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
