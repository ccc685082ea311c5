namespace _Game.Scripts.BuildingSystem;

/// <summary>Something that is paid on a sign of its own.</summary>
public interface IHasCurrencyPayment
{
    PaymentZone PaymentZone { get; }
    IPaymentHolder PaymentHolder { get; }
}
