namespace Quenvar.CarWash;

/// <summary>What analytics hears of the car wash.</summary>
public static class CarWashReports
{
    /// <summary>The category of all that is reported here.</summary>
    public const string Category = "car";

    const string NotPaid = "null", Done = "no_level", Other = "other";

    public static void SendOfferShown(string offer) => SendOffer(offer, NotPaid, "show");

    /// <summary>Reports that the player has closed an offer without taking it.</summary>
    public static void SendOfferSkipped(string offer) => SendOffer(offer, NotPaid, "skip");

    /// <summary>Reports that an offer has gone by itself.</summary>
    public static void SendOfferPassed(string offer) => SendOffer(offer, NotPaid, "pass");

    /// <param name="offer">Name of the offer.</param>
    /// <param name="method">How it was paid.</param>
    public static void SendOfferClaimed(string offer, string method) => SendOffer(offer, method, Done);

    /// <summary>Reports that a worker or a level was bought.</summary>
    public static void SendPurchase(string place, string bought, string method) => Send(place, bought, method, Done);

    /// <summary>Reports how many keys of the club the player has collected.</summary>
    public static void SendKeys(int count) => Send($"key{count}", Other, Other, Done);

    public static void SendTutorial(string outcome) => Send("tutorial", Other, Other, outcome);

    static void SendOffer(string offer, string method, string outcome) => Send(offer, "offer", method, outcome);

    static void Send(string subject, string detail, string method, string outcome) =>
        AnalyticsManager.Instance.SendSplitEvent(Category, subject, detail, method, outcome);
}
