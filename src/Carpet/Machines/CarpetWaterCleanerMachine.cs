using Quenvar.Art.Carpet;

namespace _Game.Scripts.Carpet.CarpetMachines;

/// <summary>The machine that rinses foam away, along the whole width of its bar.</summary>
public sealed class CarpetWaterCleanerMachine : CarpetClothMachine
{
    /// <summary>Width of the brush for each unit of the upgrade's value, and its depth.</summary>
    const float WidthPerValue = 0.14f, BrushDepth = 0.5f;

    /// <summary>Most units between two wipes, so that a quick turn leaves no gap.</summary>
    const float MaxWipeDistance = 0.3f;

    float _width;

    public override void OnCarpetUpgradeValuesChanged((CarpetUpgradeType Type, float Value) upgrade)
    {
        if (upgrade.Type != CarpetUpgradeType.WaterSize) return;
        _width = upgrade.Value * WidthPerValue;
        ChangeSize();
    }

    public override void ChangeSize() =>
        cleaner.Head.LocalScale = new Vector3(GrowthOf(CarpetUpgradeType.WaterSize), 1, 1) * HundredfoldModels.RestScale;

    protected override void OnEnable()
    {
        _width = CarpetUpgradeController.Instance.GetCurrentValueOfUpgrade(CarpetUpgradeType.WaterSize) * WidthPerValue;
        base.OnEnable();
    }

    protected override CarpetCloth? FindTouchedCloth()
    {
        var half = Object.Right * (_width / 2);
        int found = Physics.OverlapCapsule(CleaningSpot.Position - half, CleaningSpot.Position + half, BrushDepth / 2, Results, layersToClean);
        return found > 0 ? Results[0].Find<CarpetCloth>() : null;
    }

    protected override void Work(CarpetCloth cloth, Vector3 lastSpot)
    {
        KeepWorkingOn(cloth);
        var offset = CleaningSpot.Position - lastSpot;
        int steps = 1 + (int)(offset.Length() / MaxWipeDistance);
        for (int i = 1; i <= steps; i++) cloth.Wipe(lastSpot + offset * i / steps, Object.Forward, new(_width, BrushDepth));
    }
}
