namespace _Game.Scripts;

/// <summary>On the first bay the player shall wash a car before.</summary>
public sealed class FirstPremiumMachineOffer : PremiumMachineOffer
{
    protected override void WaitForService(CarWashingService service)
    {
        service.OnTaskComplete += Show;

        void Show(ICarMapWorkerTask task)
        {
            service.OnTaskComplete -= Show;
            ActivateOfferZone();
        }
    }
}
