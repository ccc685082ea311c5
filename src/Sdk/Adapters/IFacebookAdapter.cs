namespace ZandrelSDK;

/// <summary>A social network, which is told that the game runs.</summary>
public interface IFacebookAdapter : IAdapter
{
    void AllowDataTracking();
}
