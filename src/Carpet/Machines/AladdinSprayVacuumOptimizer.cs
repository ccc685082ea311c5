namespace _Game.Scripts.Carpet.CarpetMachines;

/// <summary>Lets a machine fly when the player does. Owned and called by the machine.</summary>
public sealed class AladdinSprayVacuumOptimizer
{
    /// <summary>What the machine flies on, and what it stands on otherwise.</summary>
    public SceneObject aladdinObj = null!, normalObj = null!;

    /// <summary>The spot where the machine works, and where that is in flight and on the ground.</summary>
    public SceneObject cleaningPoint = null!;
    public Vector3 aladdinCleaningPoint, normalCleaningPoint;

    public void Optimize(SkinTypes skin)
    {
        bool isFlying = PlayerSkins.RowOf(skin).HasCarpet;
        aladdinObj.Active = isFlying;
        normalObj.Active = !isFlying;
        cleaningPoint.LocalPosition = isFlying ? aladdinCleaningPoint : normalCleaningPoint;
    }
}
