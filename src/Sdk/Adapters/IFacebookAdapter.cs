namespace ZandrelSDK;

/// <summary>A social network.</summary>
public interface IFacebookAdapter : IAdapter
{
    void AllowDataTracking();
}
