namespace _Game.Scripts;

/// <summary>The bubble above a waiting customer: what it wants and how many are missing. Looks five times a second until all are there.</summary>
public sealed class CustomerCount : Component
{
    static readonly Wait CheckWait = Wait.Seconds(0.2f);

    /// <summary>Shows how many pieces are missing; the first text below this object unless it is set.</summary>
    public UiText? text;

    public UiImage icon = null!;

    CustomerStacker _customerStacker = null!;
    int _shownCount;

    protected override void OnCreate()
    {
        if (text == null) text = FindInChildren<UiText>(includesInactive: true);
        _customerStacker = FindInParents<IHasCustomerStacker>()!.CustomerStacker;
    }

    protected override void OnEnable()
    {
        text!.Object.Active = false;
        StartRoutine(ShowMissingCount());
    }

    IEnumerator ShowMissingCount()
    {
        _shownCount = -1;
        text!.Object.Active = true;
        while (_customerStacker.CurrentStackState != StackStates.Full)
        {
            icon.Picture = _customerStacker.mainItemIcon;
            int missing = _customerStacker.CollectCapacity - _customerStacker.CurrentCapacity;
            if (missing != _shownCount)
            {
                _shownCount = missing;
                text.Text = $"{missing}";
            }
            yield return CheckWait;
        }
        Object.Active = false;
    }
}
