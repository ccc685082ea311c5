namespace ZandrelSDK;

/// <summary>Hears when the program gains or loses the focus.</summary>
public interface IApplicationLifeCycle
{
    void OnFocusChanged(bool hasFocus);
}

/// <summary>A helper that the server's settings switch on.</summary>
public interface IUtility : IApplicationLifeCycle
{
    bool IsEnabled { get; set; }
}
