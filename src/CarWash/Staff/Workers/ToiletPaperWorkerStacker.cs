using System.Diagnostics.CodeAnalysis;

namespace _Game.Scripts;

/// <summary>The hands of the worker who brings paper to the toilets, one roll at a time. Owned by that worker.</summary>
public sealed class ToiletPaperWorkerStacker : IStacker, IToiletPaperStacker
{
    /// <summary>Parent of the rolls that the worker carries.</summary>
    public SceneObject rootTransform = null!;

    readonly Queue<ResourceItem> _resourceItems = new();

    public int maxCapacity { get; init; } = 1;
    public int currentCapacity => _resourceItems.Count;
    public bool IsHolding => currentCapacity > 0;
    public bool IsFrontStacker => true;
    public SceneObject RootTransform => rootTransform;
    public Action? OnStacked { get; set; }
    public IStacker Stacker => this;

    public void ResolveDependencies() { }

    public void Clear() { }

    /// <summary>Takes a roll from the machine. False with full hands, or if there is no roll.</summary>
    public bool CollectToiletPaper(IOutputContainer generator)
    {
        if (currentCapacity >= maxCapacity || !generator.TryGettingItem(this, out var roll)) return false;
        roll.Object.SetParent(rootTransform);
        roll.Object.LocalPosition = new Vector3(0, currentCapacity, 0);
        _resourceItems.Enqueue(roll);
        OnStacked.Raise();
        return true;
    }

    /// <summary>Hands out the oldest roll.</summary>
    public bool DropToiletPaper([NotNullWhen(true)] out ResourceItem? roll)
    {
        if (!_resourceItems.TryDequeue(out roll)) return false;
        roll.Object.Parent = null;
        OnStacked.Raise();
        return true;
    }
}
