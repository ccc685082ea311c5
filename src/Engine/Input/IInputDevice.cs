namespace Quenvar.Engine;

/// <summary>Keyboard, mouse and gamepad, or a test that plays them.</summary>
public interface IInputDevice
{
    InputState Read();
}
