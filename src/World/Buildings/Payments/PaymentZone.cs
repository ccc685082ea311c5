namespace _Game.Scripts.BuildingSystem;

/// <summary>
/// The zone in which a price of several currencies is paid, for as long as somebody stands there.
/// Hidden until its building is on offer; resolved once by the owner.
/// </summary>
public class PaymentZone : Zone, IForSale
{
    const float PopSeconds = 0.35f, TweenSeconds = 0.55f;

    /// <summary>What the zone's sign can show: a group for each currency.</summary>
    public List<CurrencyGroup> currencyGroups = [];

    /// <summary>Fills up with the share of the price that is paid.</summary>
    public UiImage fillImage = null!;

    readonly Dictionary<string, CurrencyGroup> _currencyGroupDict = [];
    readonly OngoingPayment _ongoing = new();
    IPaymentHolder _paymentHolder = null!;
    Routine? _payment;

    /// <summary>What is left of the price, in units of all its currencies.</summary>
    public int? Price
    {
        get
        {
            int total = 0;
            foreach (var cost in _paymentHolder.UnlockCost)
                if (_paymentHolder.GetLeftAmount(cost.currencyID, out int left)) total += left;
            return total > 0 ? total : null;
        }
    }

    /// <summary>Whether the wallet holds enough of every currency.</summary>
    bool IForSale.CanPay
    {
        get
        {
            foreach (var cost in _paymentHolder.UnlockCost)
            {
                if (!_paymentHolder.GetLeftAmount(cost.currencyID, out int left) || left == 0) continue;
                if (!IdleInventory.Instance.GetCurrencyByID(cost.currencyID, out var currency) || !IdleInventory.CanBuy(currency, left)) return false;
            }
            return true;
        }
    }

    bool IForSale.CanPayPart => _paymentHolder.CanPay;

    Currency? IForSale.MissingCurrency
    {
        get
        {
            foreach (var cost in _paymentHolder.UnlockCost)
                if (_paymentHolder.GetLeftAmount(cost.currencyID, out int left)
                    && IdleInventory.Instance.GetCurrencyByID(cost.currencyID, out var currency) && !IdleInventory.CanBuy(currency, left))
                    return currency;
            return null;
        }
    }

    protected override bool HasUse => _paymentHolder.CanPay;

    public void ResolveDependencies(IHasCurrencyPayment owner)
    {
        _paymentHolder = owner.PaymentHolder;
        foreach (var group in currencyGroups)
        {
            _currencyGroupDict.Add(group.currencyID, group);
            group.currencyGroup.Active = _paymentHolder.UnlockCost.Exists(cost => cost.currencyID == group.currencyID);
            group.checkMark.Object.Active = false;
        }
        UpdateText();
        onZoneWaitComplete.Add(StartPaying);
        onZoneExit.Add(StopPaying);
        Object.Active = _paymentHolder.IsAvailable;
        if (!_paymentHolder.IsAvailable) _paymentHolder.OnSetAvailable += OpenZone;
        _paymentHolder.OnUnlocked += CloseZone;
    }

    /// <summary>Shows on the sign what is left to pay of each currency, and a tick where nothing is.</summary>
    public void UpdateText()
    {
        foreach (var cost in _paymentHolder.UnlockCost)
        {
            if (!_currencyGroupDict.TryGetValue(cost.currencyID, out var group)) continue;
            _paymentHolder.GetLeftAmount(cost.currencyID, out int left);
            group.currencyText.Text = left.ToKiloFormat();
            if (left <= 0) group.checkMark.Object.Active = true;
        }
        fillImage.FillShare = _paymentHolder.Progress;
    }

    public void TweenOpen() => Open(TweenSeconds);

    public void TweenClosed()
    {
        fillImage.FillShare = 0;
        Close(TweenSeconds);
    }

    public void SetClosed()
    {
        fillImage.FillShare = 0;
        Tweens.Kill(Object);
        Object.Active = false;
    }

    protected override void OnDisable()
    {
        StopPaying();
        base.OnDisable();
    }

    void StartPaying()
    {
        if (_payment is not { IsOver: false }) _payment = StartRoutine(Pay());
    }

    /// <summary>Pays whenever whoever is here stands still. Without money for it he hasn't come to pay, even if some reaches him here.</summary>
    IEnumerator Pay()
    {
        while (_paymentHolder.CanPay)
        {
            bool isStanding = zoneInteractor.IsAlive() && !zoneInteractor.IsMoving;
            _ongoing.Set(isStanding);
            if (isStanding)
            {
                _paymentHolder.OnPayTick();
                UpdateText();
            }
            yield return null;
        }
        Ignore();
    }

    void StopPaying()
    {
        _payment?.Stop();
        _payment = null;
        _ongoing.Set(false);
    }

    /// <summary>Closes the zone once the whole price is paid.</summary>
    void CloseZone()
    {
        Object.Active = true;
        Close(PopSeconds);
    }

    void OpenZone()
    {
        _paymentHolder.OnSetAvailable -= OpenZone;
        Open(PopSeconds);
    }

    void Open(float seconds)
    {
        Tweens.Kill(Object);
        Object.Active = true;
        this.ScaleTo(1, seconds).From(Vector3.Zero).Ease(Ease.OutBack);
    }

    void Close(float seconds)
    {
        Tweens.Kill(Object);
        this.ScaleTo(0, seconds).Ease(Ease.InBack).OnComplete(() =>
        {
            Reset();
            Object.Active = false;
        });
    }

    /// <summary>What a sign shows of one currency.</summary>
    public sealed class CurrencyGroup
    {
        public string currencyID = "";

        /// <summary>Holds all that is shown of the currency; on only if the price has it.</summary>
        public SceneObject currencyGroup = null!;

        public UiImage checkMark = null!;
        public UiText currencyText = null!;
    }
}
