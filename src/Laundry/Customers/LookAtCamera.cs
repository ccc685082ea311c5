namespace _Game.Scripts;

/// <summary>Turns its object to the camera while it is enabled; the look-at manager does it for all together.</summary>
public sealed class LookAtCamera : Component
{
    protected override void OnEnable()
    {
        LookAtManager.Instance.Register(Object);
    }

    protected override void OnDisable()
    {
        LookAtManager.Instance.Unregister(Object);
    }
}
