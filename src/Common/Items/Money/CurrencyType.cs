namespace _Game.Scripts;

/// <summary>The currencies that have a counter.</summary>
public enum CurrencyType
{
    Money,
    Diamond,
    Ticket,
    CarpetMoney,
    [JsonStringEnumMemberName("carwash_money")] CarWashMoney,
}
