/*
 * Follows one currency storage from Activate until the star is back in the pool. Appear runs at
 * once or when the storage is activated, then listens for payments and starts HoverWhileActive,
 * which keeps the star alive. Each payment starts a SpawnMoney routine of its own, and these share
 * _owedTips with the hover loop. Deactivate ends the listening, but a visible star stays until its
 * debt is paid.
 */
using PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages;

namespace _Game.Scripts;

/// <summary>
/// Hangs above one money spot and throws something on top of every payment. Taken from the pool when the tips begin;
/// shows itself once its spot is in use and goes back by itself.
/// </summary>
public sealed class DoubleIncomeStar : Component
{
    const float HoverHeight = 1.5f, BobHeight = 0.25f, BobRadiansPerSecond = 1.5f, ShowSeconds = 0.35f, PhaseSeconds = 0.25f, SwollenScale = 1.5f;

    public SceneObject starModel = null!;
    public ParticleEmitter starParticle = null!;

    ICurrencyStorage _currencyStorage = null!;
    int _addedAmount;
    bool _isActive;

    /// <summary>Tips for payments that were made already. If the star goes before they fly, the player gets them at once.</summary>
    Payout? _owedTips;

    public void Activate(ICurrencyStorage storage, int addedAmount)
    {
        if (_isActive) return;
        _currencyStorage = storage;
        _addedAmount = addedAmount;
        _owedTips = new(0, storage.StorageCurrency.currency);
        _isActive = true;
        starModel.Active = false;
        if (storage.IsActivated) Appear();
        else storage.OnCurrencyStorageActivated += Appear;
    }

    public void Deactivate()
    {
        if (!_isActive) return;
        _isActive = false;
        _currencyStorage.OnCurrencyStorageActivated -= Appear;
        _currencyStorage.OnCurrencyAdded -= OnCurrencyAdded;
        // A hidden model means that Appear has not run, so there is no hover routine that would
        // return the star later.
        if (!starModel.Active) Pool.Return(this);
    }

    protected override void OnDisable()
    {
        _owedTips?.PayRest();
        Tweens.Kill(starModel);
        Tweens.Kill(Object);
    }

    void Appear()
    {
        // Makes Appear run once per activation; if it was called directly from Activate, there is
        // nothing to remove and this does nothing.
        _currencyStorage.OnCurrencyStorageActivated -= Appear;
        _currencyStorage.OnCurrencyAdded += OnCurrencyAdded;
        starModel.Active = true;
        starModel.LocalScale = Vector3.One;
        starModel.LocalRotation = Quaternion.Identity;
        StartRoutine(HoverWhileActive());
    }

    IEnumerator HoverWhileActive()
    {
        this.ScaleTo(1, ShowSeconds).From(Vector3.Zero).Ease(Ease.OutBack);
        while (_isActive)
        {
            // Moves between 1.25 and 1.75 above the spot, about 4.2 seconds per swing.
            starModel.LocalPosition = new(0, HoverHeight + BobHeight * MathF.Sin(BobRadiansPerSecond * (float)Clock.GameTime), 0);
            yield return null;
        }
        while (_owedTips!.UnpaidAmount > 0) yield return null;
        // If the tips end within 0.35 seconds of the star's appearance, its growing is still under
        // way and would work against the shrinking.
        Tweens.Kill(Object);
        yield return this.ScaleTo(0, ShowSeconds).Ease(Ease.InBack);
        Pool.Return(this);
    }

    void OnCurrencyAdded() => StartRoutine(SpawnMoney());

    IEnumerator SpawnMoney()
    {
        // Booked before the first wait, so that the hover loop sees the debt and doesn't return
        // the star during the 0.5 seconds until the notes are thrown.
        _owedTips!.Add(_addedAmount);
        yield return Wait.Seconds(PhaseSeconds);
        Tweens.Kill(starModel);
        starModel.LocalRotation = Quaternion.Identity;
        starModel.LocalRotateTo(new Vector3(0, 360, 0), PhaseSeconds, makesFullTurns: true).Ease(Ease.Linear);
        starParticle.Play();
        yield return starModel.ScaleTo(SwollenScale, PhaseSeconds).Ease(Ease.Linear);
        _currencyStorage.AddMoneySilently(starModel, _owedTips.ReleaseClaim(_addedAmount));
        starModel.ScaleTo(1, PhaseSeconds).Ease(Ease.Linear);
    }
}
