using Quenvar.Art.Laundry;

namespace PlovikStudio.ArcadeIdleSystem.Buildings;

/// <summary>Puts money on its pile for each payment that the queue of customers reports. Has no production time of its own.</summary>
public sealed class CashDesk : Producer
{
    /// <summary>Plays the cashier's sound.</summary>
    public SoundSource? audioSource;

    /// <summary>The cash desk as it is seen, which rings at each payment.</summary>
    public CashDeskView? deskView;

    public void GetMoney()
    {
        ScoreCounter.Instance.AddScore(1);
        if (deskView) deskView.Ring();
        Tick();
    }

    public override void Tick() => StartRoutine(GenerateResource(FlightSeconds, ProduceItem.amount));

    public void PlayCashierSound()
    {
        if (audioSource && PersistManager.Instance.SoundsEnabled && !audioSource.IsPlaying) audioSource.Play();
    }

    protected override void OnFrame() { }
}
