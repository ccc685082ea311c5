namespace PlovikStudio.ArcadeIdleSystem.Storages;

/// <summary>
/// A pile of money. Whoever earns adds notes; taking collects all of it. No money is lost: when the scene is left, <see cref="KeptMoney"/> takes it
/// over. What nobody has collected when the pile goes or the game is quit reaches the wallet, and saves count it as the player's.
/// </summary>
public class CurrencyStorage : OutputStorage
{
    const int UnlimitedCapacity = 999999;
    const float ScatterRadius = 15, MinFrameSeconds = 0.001f;

    public const float SoundPause = 3;

    /// <summary>Money counted for each note instead of the note's own value.</summary>
    public int eachCurrencyValue = 5;
    public bool useCustomValue;

    /// <summary>How high notes stand in a slot. Money beyond that only counts.</summary>
    public int maxLayerCount = 15;

    public int totalMoneyInside;
    public ModelLayerContainer modelLayerContainer = new();

    /// <summary>Whether collecting the pile throws sparks, too.</summary>
    public bool launchWithParticle;
    public ParticleEmitter? particleSystem;

    /// <summary>Least seconds between two sounds of collecting.</summary>
    public float soundPause = SoundPause;

    /// <summary>The icon that flies to the counter for a collected note.</summary>
    public Template<UiImage>? moneyUI;

    /// <summary>
    /// The canvas that notes fly over, and the counter they fly to: those of the menu unless set. Without them money is paid at once.
    /// </summary>
    public UiCanvas? canvas;
    public SceneObject? coinText;
    public float spriteMoveDuration = 0.5f;
    public float spriteScaleSize = 2.7729f;

    /// <summary>Seconds that a collected note takes to go.</summary>
    public float vanishDuration = 0.4f;

    readonly List<ResourceItem> _collected = [];

    /// <summary>The scene is being left and somebody keeps the money for it: what still comes goes straight to the wallet.</summary>
    bool _isKept;
    Payout? _payout;
    Tween _bundleFade;
    double _soundUnlockTime;
    bool _isCollecting;

    /// <summary>What the player gets even if he never touches the pile.</summary>
    protected virtual int OwedMoney => totalMoneyInside;

    public bool IsMaxLayerReached => items.Count >= slots.Count * maxLayerCount;

    Currency MoneyCurrency => currencies[0];

    public void AddMoneyInside(ResourceItem item)
    {
        int value = ValueOf(item);
        if (_isKept) Credit(value);
        else totalMoneyInside += value;
        IdleInventory.Instance.SaveData();
        ProcessLayers();
    }

    /// <summary>Shows bundles in place of the notes that fill them.</summary>
    public void ProcessLayers()
    {
        int merged = modelLayerContainer.Show(items.Count);
        for (int i = 0; i < items.Count; i++)
        {
            var model = items[i].model;
            if (model) model.Enabled = i >= merged;
        }
    }

    /// <summary>Clears the pile for somebody who pays its money in another way.</summary>
    public IEnumerator TakeAllMoneyQuietly()
    {
        foreach (var item in items) Pool.Return(item);
        Empty();
        totalMoneyInside = 0;
        HideLayers();
        yield break;
    }

    /// <summary>Starts to pay the whole pile out. Hands no item over, so it returns null.</summary>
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
        int count = items.Count, share = totalMoneyInside / count, lastShare = totalMoneyInside - share * (count - 1);
        var payout = MoveIntoPayout();
        PlayCollectEffects(count);
        UseMenuCounter();

        float duration = LaundryRemoteConfig.Current.currencyStorageCollectDuration;
        FadeLayers(duration + vanishDuration + spriteMoveDuration);
        int notesPerFrame = CountNotesPerFrame(count, duration);
        var pause = notesPerFrame == 1 ? Wait.Seconds((duration - vanishDuration / 2 - spriteMoveDuration) / count) : Wait.EndOfFrame;
        int left = count;
        while (left > 0 && _isCollecting) // leaving the scene pays the rest at once
        {
            for (int i = 0; i < notesPerFrame && left > 0; i++)
            {
                left--;
                SendNote(_collected[left], payout, left == 0 ? lastShare : share);
            }
            yield return pause;
        }
        yield return Wait.Seconds(vanishDuration);
        ReturnCollected();
    }

    public override KeyValuePair<string, object?> SaveQuitData()
    {
        PayCollected();
        _isKept = true;
        KeptMoney.Keep(Memory.Key, OwedMoney, MoneyCurrency);
        return new(Memory.Key, totalMoneyInside);
    }

    /// <summary>Brings all the money back, with as many notes as have room and at least one to take it by.</summary>
    public override void LoadQuitData()
    {
        KeptMoney.ReleaseClaim(Memory.Key);
        _isKept = false;
        if (!Memory.TryGetAmount(out int money) || Memory.FindRebuiltTemplate(out int noteValue) is null) return;
        if (useCustomValue) noteValue = eachCurrencyValue;
        money += totalMoneyInside;
        BuildStorage(Math.Clamp(money / Math.Max(1, noteValue), 1, slots.Count * maxLayerCount));
        totalMoneyInside = money;
    }

    protected override void Record(ResourceItem item)
    {
        if (IsMaxLayerReached)
        {
            AddMoneyInside(item);
            Pool.Return(item);
            RecordRemoval();
            return;
        }
        base.Record(item);
        AddMoneyInside(item);
    }

    protected override void OnGenerationCutShort(int itemCount, int? itemValue) =>
        Credit(itemCount * (useCustomValue ? eachCurrencyValue : itemValue ?? LaundryRemoteConfig.Current.moneyValueMultiplier));

    protected override void OnCreate()
    {
        modelLayerContainer.Init();
        base.OnCreate();
        capacity = UnlimitedCapacity;
        bypassUserCapacity = true;
        App.OnQuit += PayEverything;
        IdleInventory.onCounting += AddOwedMoney;
    }

    protected override void OnEnable() => SettleArrivals();

    protected override void OnDisable()
    {
        PayCollected();
        HideLayers();
        ProcessLayers();
    }

    protected override void OnStart()
    {
        base.OnStart();
        Subscribe();
    }

    protected override void OnDestroy()
    {
        App.OnQuit -= PayEverything;
        IdleInventory.onCounting -= AddOwedMoney;
        UnSubscribe();
        PayEverything();
    }

    int ValueOf(ResourceItem item) => useCustomValue ? eachCurrencyValue : item.value;

    /// <summary>Pays money into the wallet, now and without a flight.</summary>
    void Credit(int amount) => new Payout(amount, MoneyCurrency).PayRest();

    void AddOwedMoney(IdleState counted)
    {
        if (!_isKept) counted.Add(MoneyCurrency, IdleInventory.GetBoostedIncomeAmount(OwedMoney));
    }

    void PayEverything()
    {
        // Notes that were still to be made are paid, too.
        StopAllRoutines();
        PayCollected();
        int money = _isKept ? 0 : OwedMoney;
        foreach (var item in TakeArriving()) money += ValueOf(item);
        totalMoneyInside = 0;
        Credit(money);
    }

    /// <summary>Empties the pile: its notes are those that are being collected, its money is on its way to the player.</summary>
    Payout MoveIntoPayout()
    {
        _collected.AddRange(items);
        // Notes of the last collect may still be in the air: one payout serves them all.
        _payout ??= new(0, MoneyCurrency);
        _payout.Add(totalMoneyInside);
        totalMoneyInside = 0;
        Empty();
        return _payout;
    }

    /// <summary>
    /// How many notes are paid in each frame, so that a pile of any size takes about as many seconds as given, however fast the machine draws.
    /// </summary>
    static int CountNotesPerFrame(int count, float seconds)
    {
        int framesPerSecond = (int)(1 / MathF.Max(Clock.RealDelta, MinFrameSeconds));
        // Two too few, as the notes for each frame are rounded down, which alone would let large piles take too long.
        int frames = (int)(framesPerSecond * seconds) - 2;
        bool isPaidNoteByNote = count < framesPerSecond || count == frames + 1;
        return isPaidNoteByNote ? 1 : Math.Max(1, count / Math.Max(1, frames));
    }

    void UseMenuCounter()
    {
        if ((canvas && coinText) || CurrencyFlight.Find(MoneyCurrency) is not { } flight) return;
        if (!canvas) canvas = flight.Canvas;
        if (!coinText) coinText = flight.Counter;
    }

    void PlayCollectEffects(int count)
    {
        if (Clock.GameTime >= _soundUnlockTime)
        {
            _soundUnlockTime = Clock.GameTime + soundPause;
            SoundManager.Instance.PlaySound(SoundType.CarpetCash);
        }
        if (!launchWithParticle || !particleSystem) return;
        particleSystem.StartCount = count;
        particleSystem.Play();
    }

    void SendNote(ResourceItem note, Payout payout, int amount)
    {
        FeedbackManager.Instance.GenerateHaptic(HapticType.LightImpact);
        if (!canvas || !coinText || moneyUI is null || !note)
        {
            payout.Pay(amount);
            return;
        }
        note.ScaleTo(Vector3.Zero, vanishDuration).Ease(Ease.InBack);
        float delay = vanishDuration * 0.5f;
        var from = canvas.FromWorld(note.Position) + GameRandom.Cosmetic.InUnitCircle() * ScatterRadius;
        new CurrencyFlight(canvas, coinText).Send(moneyUI, from, spriteMoveDuration, payout, amount, delay)
            .ScaleTo(spriteScaleSize, delay).From(Vector3.Zero).Ease(Ease.OutBack);
    }

    /// <summary>Pays at once what is left of a collect: whoever waits for notes still in the air could wait in vain.</summary>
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
    void FadeLayers(float seconds)
    {
        if (_bundleFade.IsRunning) return;
        _bundleFade = Tween.To(this, static _ => 1f, static (pile, opacity) => pile.modelLayerContainer.SetOpacity(opacity), 0f, seconds)
            .OnComplete(() =>
            {
                modelLayerContainer.SetOpacity(1);
                ProcessLayers();
            });
    }

    void HideLayers()
    {
        _bundleFade.Kill();
        modelLayerContainer.ResetLayers();
        modelLayerContainer.SetOpacity(1);
    }
}
