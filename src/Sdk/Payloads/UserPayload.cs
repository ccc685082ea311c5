namespace ZandrelSDK;

/// <summary>Where an installation came from, as the attribution service tells it.</summary>
public sealed class UaData
{
    public string adId = "";
    public string network = "";
    public string adGroup = "";
    public string campaign = "";
    public string creative = "";
    public string clickLabel = "";
    public string trackerName = "";
    public string trackerToken = "";
    public string costType = "";
    public string costCurrency = "";

    /// <summary>What it cost to win this player. Kept here and never sent.</summary>
    [JsonIgnore] public double? costAmount;

    public string fbInstallReferrer = "";
}

/// <summary>Introduces the player to the server.</summary>
public sealed class UserPayload : BasePayload
{
    public string token = "";
    public string consentStatus = "";
    public UaData ua = new();

    public static UserPayload New()
    {
        var payload = new UserPayload();
        payload.FillFields();
        return payload;
    }

    public override void FillFields()
    {
        base.FillFields();
        consentStatus = $"{ZandrelCore.Instance.consentStatus}";
        ua = ZandrelCore.Instance.ua;
    }

    public override void Refresh()
    {
        base.Refresh();
        consentStatus = $"{ZandrelCore.Instance.consentStatus}";
    }
}
