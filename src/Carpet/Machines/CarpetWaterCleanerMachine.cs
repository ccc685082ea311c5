using Quenvar.Art.Carpet;

namespace _Game.Scripts.Carpet.CarpetMachines;

/// <summary>The machine that rinses foam away, along the whole width of its bar.</summary>
public sealed class CarpetWaterCleanerMachine : CarpetCleaningMachine
{
    /// <summary>Width of the brush for each unit of the upgrade's value, and its depth.</summary>
    const float WidthPerValue = 0.14f, BrushDepth = 0.5f;

    /// <summary>Most units between two wipes, so that a quick turn leaves no gap.</summary>
    const float MaxWipeDistance = 0.3f;

    float _width;
    Vector3 _lastSpot;
    CarpetCloth? _cloth;

    public override void OnCarpetUpgradeValuesChanged((CarpetUpgradeType Type, float Value) upgrade)
    {
        if (upgrade.Type != CarpetUpgradeType.WaterSize) return;
        _width = upgrade.Value * WidthPerValue;
        ChangeSize();
    }

    public override void ChangeSize() =>
        cleaner.Head.LocalScale = new Vector3(GrowthOf(CarpetUpgradeType.WaterSize), 1, 1) * HundredfoldModels.RestScale;

    public override bool IsHittedCarpet()
    {
        var half = Object.Right * (_width / 2);
        int found = Physics.OverlapCapsule(CleaningSpot.Position - half, CleaningSpot.Position + half, BrushDepth / 2, Results, layersToClean);
        var cloth = found > 0 ? Results[0].Find<CarpetCloth>() : null;
        if (cloth != _cloth) _lastSpot = CleaningSpot.Position;
        return _cloth = cloth;
    }

    public override void Clean()
    {
        WorkOn(_cloth!);
        var offset = CleaningSpot.Position - _lastSpot;
        int steps = 1 + (int)(offset.Length() / MaxWipeDistance);
        for (int i = 1; i <= steps; i++) _cloth!.Wipe(_lastSpot + offset * i / steps, Object.Forward, new(_width, BrushDepth));
        _lastSpot = CleaningSpot.Position;
    }

    protected override void OnEnable()
    {
        _width = CarpetUpgradeController.Instance.GetCurrentValueOfUpgrade(CarpetUpgradeType.WaterSize) * WidthPerValue;
        base.OnEnable();
    }
}
