using System.Collections;
using System.Numerics;
using _Game.Scripts;
using PlovikStudio.ArcadeIdleSystem.Items;
using PlovikStudio.Managers;
using Quenvar.Engine;

namespace PlovikStudio.ArcadeIdleSystem.Storages;

// Collecting: note after note leaves the pile, and a picture of it flies to the counter and pays its share there.
public partial class CurrencyStorage
{
    const float SoundPause = 3, ScatterRadius = 15;

    /// <summary>Whether a collect throws sparks, too.</summary>
    public bool launchWithParticle;
    public ParticleBurst? particleSystem;

    /// <summary>What flies to the counter.</summary>
    public Template<UiImage>? moneyUI;

    /// <summary>
    /// The canvas that notes fly over, and the counter they fly to: those of the menu unless set. Without them money is paid at once.
    /// </summary>
    public UiCanvas? canvas;
    public SceneObject? coinText;

    public float spriteMoveDuration = 0.5f;
    public float spriteScaleSize = 2.7729f;

    /// <summary>How long a collected note takes to go.</summary>
    public float vanishDuration = 0.4f;

    readonly List<ResourceItem> _collected = [];
    Payout? _payout;
    Tween _tween;
    double _soundUnlockTime;
    bool _isCollecting;

    /// <summary>Hands nothing over: it starts to pay the whole pile out.</summary>
    public override ResourceItem? TakeLastItem()
    {
        if (items.Count == 0 || _isKept) return null;
        onTakeItem.Raise(null);
        if (!_isCollecting) StartRoutine(StartCollect());
        return null;
    }

    public virtual IEnumerator StartCollect()
    {
        if (_isCollecting || items.Count == 0) yield break;
        _isCollecting = true;
        _collected.AddRange(items);
        var payout = _payout = new(totalMoneyInside, Money);
        int count = _collected.Count, total = totalMoneyInside, share = total / count;
        totalMoneyInside = 0;
        Empty();
        PlayCollect(count);
        FindMenu();

        float duration = GameManager.configs.currencyStorageCollectDuration;
        DisappearLayers(duration + vanishDuration + spriteMoveDuration);
        int atOnce = NotesAtOnce(count, duration);
        var pause = Wait.Seconds((duration - vanishDuration / 2 - spriteMoveDuration) / count);
        for (int next = count - 1; next >= 0;)
        {
            for (int i = 0; i < atOnce && next >= 0; i++, next--) Disappear(_collected[next], payout, next == 0 ? total - share * (count - 1) : share);
            yield return atOnce == 1 ? pause : Wait.EndOfFrame;
        }
        yield return Wait.Seconds(vanishDuration);
        ReturnCollected();
    }

    /// <summary>As many in each frame as get through the pile in time, whatever its size and the speed of the machine.</summary>
    static int NotesAtOnce(int count, float duration)
    {
        float rate = 1 / MathF.Max(Clock.RealDelta, 0.001f);
        int frames = (int)((int)rate * duration) - 2;
        return count < (int)rate || count - 1 == frames ? 1 : Math.Max(1, count / Math.Max(1, frames));
    }

    void FindMenu()
    {
        if (!canvas && MenuManager.Instance) canvas = MenuManager.Instance.IAPCanvas.Find<UiCanvas>();
        if (!coinText && CurrencyUIController.Instance) coinText = CurrencyUIController.Instance.currencyPoints.GetValueOrDefault(Money);
    }

    void PlayCollect(int count)
    {
        if (Clock.GameTime >= _soundUnlockTime && SoundManager.Instance)
        {
            _soundUnlockTime = Clock.GameTime + SoundPause;
            SoundManager.Instance.PlaySound(SoundType.CarpetCash);
        }
        if (!launchWithParticle || !particleSystem) return;
        particleSystem.Count = count;
        particleSystem.Play();
    }

    void Disappear(ResourceItem note, Payout payout, int share)
    {
        if (FeedbackManager.Instance) FeedbackManager.Instance.GenerateHaptic(HapticType.LightImpact);
        if (!canvas || !coinText || moneyUI is null || !note)
        {
            payout.Pay(share);
            return;
        }
        note.ScaleTo(Vector3.Zero, vanishDuration).Ease(Ease.InBack);
        SendMoneyToUI(note.Position, payout, share, vanishDuration * 0.5f);
    }

    void SendMoneyToUI(Vector3 from, Payout payout, int share, float delay)
    {
        var image = Pool.Take(moneyUI!, canvas!.Object);
        image.Find<UiRect>()!.AnchoredPosition = canvas.FromWorld(from) + Rng.InUnitCircle() * ScatterRadius;
        image.ScaleTo(spriteScaleSize, delay).From(Vector3.Zero).Ease(Ease.OutBack);
        image.MoveTo(coinText!, spriteMoveDuration).Delay(delay).Ease(Ease.Linear).OnKill(() =>
        {
            payout.Pay(share);
            Pool.Return(image);
        });
    }

    /// <summary>Whoever waits for notes still in the air could wait in vain.</summary>
    void PayCollected()
    {
        _payout?.PayRest();
        _payout = null;
        ReturnCollected();
    }

    void ReturnCollected()
    {
        if (_collected.Count == 0) return;
        foreach (var note in _collected)
            if (note) Pool.Return(note);
        _collected.Clear();
        _isCollecting = false;
        ReArrangeSlots();
    }

    /// <summary>Fades the bundles of a pile that is being collected, then shows those of what has come since.</summary>
    void DisappearLayers(float duration)
    {
        if (_tween.IsRunning) return;
        _tween = Tween.To(this, static _ => 1f, static (pile, opacity) => pile.modelLayerContainer.SetOpacity(opacity), 0f, duration).OnComplete(() =>
        {
            modelLayerContainer.SetOpacity(1);
            ProcessLayers();
        });
    }

    void CloseLayers()
    {
        _tween.Kill();
        modelLayerContainer.ResetLayers();
        modelLayerContainer.SetOpacity(1);
    }
}
