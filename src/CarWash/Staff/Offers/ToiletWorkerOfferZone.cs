using _Game.Scripts.CarWashSystems.ToiletSystem;

namespace _Game.Scripts;

/// <summary>Offers somebody who brings paper to the toilets, once that has run out.</summary>
public sealed class ToiletWorkerOfferZone : FirstWorkerOfferZone
{
    public ToiletHandler toiletHandler = null!;

    /// <summary>How many rolls must have been used up before the offer comes.</summary>
    public int activationThreshold = 1;

    protected override string ActionName => "toilet worker offer action";
    protected override bool IsDue => toiletHandler.FinishedPaperCount >= activationThreshold;

    protected override void Listen(bool isListening)
    {
        toiletHandler.onToiletPaperFinished -= OnChoreCameUp;
        if (isListening) toiletHandler.onToiletPaperFinished += OnChoreCameUp;
    }
}
