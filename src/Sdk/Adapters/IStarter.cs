namespace ZandrelSDK;

/// <summary>An adapter that goes on with its start once the fetched configuration is known.</summary>
public interface IStarter<in T>
{
    void StartWith(T config);
}
