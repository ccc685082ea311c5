namespace PlovikStudio.ArcadeIdleSystem.Items;

/// <summary>A price and how much of it is paid.</summary>
public struct Cost
{
    /// <summary>The price grows by the same step with each one already bought.</summary>
    public bool isFibonacciIncrement;

    public CostType costType;

    /// <summary>What the price is paid in. Never saved: whoever loads a record sets it again from the definition.</summary>
    [JsonIgnore] public Currency? currency;

    [Limits(0)] public int amount;
    [Limits(0)] public int paidAmount;

    /// <summary>Rewarded ads asked for, and those already watched.</summary>
    [Limits(0)] public int rewardAmount;
    [Limits(0)] public int paidRewardAmount;

    public readonly int RemainingAmount => amount - paidAmount;
    public readonly int RemainingRewardAmount => rewardAmount - paidRewardAmount;

    /// <summary>The price after so many have been bought. It grows by the same step with each of them.</summary>
    public static int Fib(int amount, int boughtCount) => amount * (boughtCount + 1);

    public readonly override string ToString() => $"currency: Paid {paidAmount} in amount of {amount}, remaining {RemainingAmount}";
}
