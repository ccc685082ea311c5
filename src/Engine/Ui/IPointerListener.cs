namespace Quenvar.Engine;

/// <summary>A component that hears presses on its element and on everything below it that doesn't listen itself.
/// Works while time stands still.</summary>
public interface IPointerListener
{
    void OnPointerDown() { }

    /// <summary>Called when the press that began here has ended, wherever the pointer is now.</summary>
    void OnPointerUp() { }

    /// <summary>Called when the pointer has left the pressed element, or the press has become a scroll.</summary>
    void OnPointerExit() { }

    /// <summary>Called when the element was pressed and released, and could be used both times.</summary>
    void OnPointerClick() { }
}
