using IAPProduct = ZandrelSDK.DataModels.IAPProduct;

namespace ZandrelSDK;

/// <summary>What start-up needs of every outside service.</summary>
public interface IAdapter
{
    /// <summary>Raised once, with the reason if it failed.</summary>
    event Action<bool, string>? OnInitialized;

    event Action<Tag, float>? OnProgressChanged;

    /// <summary>Lower ones start first.</summary>
    int Order { get; }

    /// <summary>The service is up and can be used.</summary>
    bool IsInitialized { get; }

    /// <summary>The next adapter starts only after this one's answer.</summary>
    bool WaitForInitialize { get; }

    /// <summary>There is a result, good or bad.</summary>
    bool IsFinishedInitialization { get; set; }

    /// <summary>It talks to a server that may be out of reach, which is no error.</summary>
    bool NeedsNetwork { get; }

    void Initialize(Action<bool, string>? onInitialized, Action<Tag, float>? onProgressChanged);
}
