namespace _Game.Scripts;

/// <summary>Turns its object to the camera while it is enabled; the look-at manager does it for all together.</summary>
public sealed class LookAtCamera : Component
{
    protected override void OnEnable()
    {
        if (LookAtManager.Instance) LookAtManager.Instance.Register(Object);
    }

    protected override void OnDisable()
    {
        if (LookAtManager.Instance) LookAtManager.Instance.Unregister(Object);
    }
}
