using System.Diagnostics.CodeAnalysis;

namespace _Game.Scripts.CarWashSystems.ToiletSystem;

/// <summary>Makes rolls of paper for whoever stands there with empty hands, one after the other.</summary>
public sealed class ToiletPaperGenerator : Component, IOutputContainer, IZoneResolver
{
    const float PunchSeconds = 0.45f;

    public Template<ResourceItem> paperTemplate = null!;
    public ToiletPaperZone toiletPaperZone = null!;

    /// <summary>The mill of the machine, which turns while a roll is made.</summary>
    public Turning mill = null!;

    bool _canGive = true;

    /// <summary>A roll to look at, which is never given away.</summary>
    public ResourceItem? LastItem { get; private set; }

    public Storage.State CurrentState => Storage.State.Idle;
    public bool IsFullPotentially => false;
    public bool IsStackerTargetAvailable => true;

    public bool HasCurrencyInStorage(List<Currency> kinds) => kinds.Contains(LastItem!.currency);

    public bool TryGettingItem(IStacker stacker, [NotNullWhen(true)] out ResourceItem? item)
    {
        item = null;
        if (!_canGive) return false;
        item = Pool.Take(paperTemplate, Position, Quaternion.Identity);
        _canGive = false;
        mill.IsWorking = true;
        Tweens.Kill(Object);
        Object.LocalScale = Vector3.One;
        Object.PunchScale(new(0.25f, 0.25f, 0), PunchSeconds).OnComplete(GetReady);
        return true;
    }

    protected override void OnCreate()
    {
        LastItem = paperTemplate.Create(Object);
        LastItem.Object.Active = false;
        toiletPaperZone.ResolveDependencies(this);
    }

    void GetReady()
    {
        mill.IsWorking = false;
        _canGive = true;
    }
}
