namespace ZandrelSDK;

/// <summary>What start-up needs of every outside service.</summary>
public interface IAdapter
{
    /// <summary>Raised once, when the start has succeeded or failed; then with the reason.</summary>
    event Action<bool, string>? OnInitialized;

    event Action<Tag, float>? OnProgressChanged;

    /// <summary>Place in the order of the start; lower ones start first.</summary>
    int Order { get; }

    /// <summary>The service is up and can be used.</summary>
    bool IsInitialized { get; }

    /// <summary>The next adapter starts only after this one's answer.</summary>
    bool WaitForInitialize { get; }

    /// <summary>The start has a result, good or bad.</summary>
    bool IsFinishedInitialization { get; set; }

    /// <summary>The service talks to a server that may be out of reach, which is no error.</summary>
    bool NeedsNetwork { get; }

    void Initialize(Action<bool, string>? onInitialized, Action<Tag, float>? onProgressChanged);
}
