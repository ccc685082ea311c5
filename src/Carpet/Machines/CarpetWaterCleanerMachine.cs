using Quenvar.Art.Carpet;

namespace _Game.Scripts.Carpet.CarpetMachines;

/// <summary>The machine that rinses foam away, along the whole width of its bar.</summary>
public sealed class CarpetWaterCleanerMachine : CarpetCleaningMachine
{
    /// <summary>Width of the brush for each unit of the upgrade's value, and its depth.</summary>
    const float WidthOfValue = 0.14f, Depth = 0.5f;

    /// <summary>Most units between two wipes, so that a quick turn leaves no gap.</summary>
    const float Step = 0.3f;

    float _width;
    Vector3 _last;
    CarpetPaint? _cloth;

    public override void OnCarpetUpgradeValuesChanged((CarpetUpgradeType Type, float Value) upgrade)
    {
        if (upgrade.Type != CarpetUpgradeType.WaterSize) return;
        _width = upgrade.Value * WidthOfValue;
        ChangeSize();
    }

    public override void ChangeSize() =>
        cleaner.Head.LocalScale = new Vector3(GrowthOf(CarpetUpgradeType.WaterSize), 1, 1) * HundredScale.Size;

    public override bool IsHittedCarpet()
    {
        var half = Object.Right * (_width / 2);
        int found = Physics.OverlapCapsule(CleaningSpot.Position - half, CleaningSpot.Position + half, Depth / 2, Results, layersToClean);
        var cloth = found > 0 ? Results[0].Find<CarpetPaint>() : null;
        if (cloth != _cloth) _last = CleaningSpot.Position;
        return _cloth = cloth;
    }

    public override void Clean()
    {
        WorkOn(_cloth!);
        var way = CleaningSpot.Position - _last;
        int steps = 1 + (int)(way.Length() / Step);
        for (int i = 1; i <= steps; i++) _cloth!.Wipe(_last + way * i / steps, Object.Forward, new(_width, Depth));
        _last = CleaningSpot.Position;
    }

    protected override void OnEnable()
    {
        _width = CarpetUpgradeController.Instance.GetCurrentValueOfUpgrade(CarpetUpgradeType.WaterSize) * WidthOfValue;
        base.OnEnable();
    }
}
