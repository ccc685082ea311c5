namespace ZandrelSDK;

/// <summary>Base of what there is one of and that is no scene object. Made when somebody asks first.</summary>
public abstract class Singleton<T> where T : Singleton<T>, new()
{
    static Lazy<T> s_instance = new(() => new());

    static Singleton() => Statics.OnReset(() => s_instance = new(() => new()));

    public static T Instance => s_instance.Value;
}
