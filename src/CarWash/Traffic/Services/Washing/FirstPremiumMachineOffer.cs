namespace _Game.Scripts;

/// <summary>The offer on the first bay, which only comes after the player has washed a car.</summary>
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
