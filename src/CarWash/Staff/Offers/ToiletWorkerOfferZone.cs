using _Game.Scripts.CarWashSystems.ToiletSystem;

namespace _Game.Scripts;

/// <summary>For who brings paper to the toilets, once that has run out.</summary>
public sealed class ToiletWorkerOfferZone : StaffOfferZone
{
    public ToiletHandler toiletHandler = null!;

    /// <summary>Rolls that were used up until then.</summary>
    public int activationThreshold = 1;

    protected override string ActionName => "toilet worker offer action";
    protected override bool IsDue => toiletHandler.FinishedPaperCount >= activationThreshold;

    protected override void Listen(bool isListening)
    {
        toiletHandler.onToiletPaperFinished -= OnChore;
        if (isListening) toiletHandler.onToiletPaperFinished += OnChore;
    }
}
