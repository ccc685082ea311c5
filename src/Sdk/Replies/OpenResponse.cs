namespace ZandrelSDK;

/// <summary>The server's greeting: who the player is, and what he must know before he plays.</summary>
public sealed class OpenResponse
{
    public string zandrelId = "";
    public string countryCode = "";
    public AppSettings settings = new();
    public ComplianceGroup compliance = new();

    /// <summary>The greeting that holds as long as the server has said nothing.</summary>
    public static OpenResponse New() => new() { settings = AppSettings.Default };
}

/// <summary>What the server wants the player to be told.</summary>
public sealed class ComplianceGroup
{
    public BaseComplianceData tos = new();
    public BaseComplianceData blocked = new();
}

/// <summary>The texts of one dialog.</summary>
public sealed class BaseComplianceData
{
    public bool isRequired;
    public string title = "";
    public string content = "";
    public string privacyPolicyText = "";
    public string privacyPolicyUrl = "";
    public string termsOfServiceText = "";
    public string termsOfServiceUrl = "";
    public string textActionButton = "";
}
