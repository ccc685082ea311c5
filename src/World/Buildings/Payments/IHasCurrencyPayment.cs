namespace _Game.Scripts.BuildingSystem;

/// <summary>Something that is paid in a zone of its own.</summary>
public interface IHasCurrencyPayment
{
    PaymentZone PaymentZone { get; }
    IPaymentHolder PaymentHolder { get; }
}
