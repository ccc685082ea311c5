namespace ZandrelSDK;

/// <summary>Goes on once the fetched configuration is known.</summary>
public interface IStarter<in T>
{
    void StartWith(T config);
}
