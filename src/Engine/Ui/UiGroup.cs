namespace Quenvar.Engine;

/// <summary>Opacity and pointer rights of an element and everything below it. Changed by the panels that fade and lock it.</summary>
public sealed class UiGroup : UiPart
{
    float _alpha = 1;
    bool _takesPointer = true;

    public float Alpha { get => _alpha; set => Change(ref _alpha, value); }

    /// <summary>Whether the buttons below may be used. If not, they still catch presses but do nothing.</summary>
    public bool IsInteractable { get; set; } = true;

    /// <summary>Whether the elements below catch presses. If not, these go through to whatever lies behind.</summary>
    public bool TakesPointer { get => _takesPointer; set => Change(ref _takesPointer, value); }
}
