namespace ZandrelSDK;

/// <summary>Base of the service layer's small extras, which live below its core.</summary>
public abstract class BaseModule<T> : MonoSingleton<T> where T : BaseModule<T>, new()
{
    protected override void OnCreate()
    {
        Object.Parent = ZandrelCore.Instance.Object;
        dontDestroy = false;
        base.OnCreate();
    }
}
