using Quenvar.Art.Laundry;

namespace Quenvar.Laundry;

/// <summary>Lets a customer put on the first of his clean pairs when he has got them all. Hears his stack.</summary>
public sealed class ShoeChanger : Component
{
    /// <summary>The kind of clean shoes that the customer came for.</summary>
    public Currency cleanPair = null!;

    CustomerStacker _stack = null!;

    protected override void OnCreate()
    {
        _stack = FindInChildren<CustomerStacker>()!;
        _stack.OnStacked += PutOn;
    }

    void PutOn()
    {
        if (_stack.CurrentStackState != StackStates.Full || _stack.allResItems[0].currency != cleanPair) return;
        var modelSelector = _stack.allResItems[0].modelSelector!;
        var cut = Enum.Parse<ShoeCut>(modelSelector.CurrentKey!);
        modelSelector.SetModel(isShown: false, null);
        var figure = FindInChildren<Figure>()!;
        figure.Outfit = figure.Outfit.With(ShoeModels.GarmentOf(cut, isClean: true));
    }
}
