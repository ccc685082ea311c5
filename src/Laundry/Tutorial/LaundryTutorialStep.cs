namespace Quenvar.Laundry;

/// <summary>What a new player learns in the laundry, in this order. Each step leads to the place where it is done.</summary>
public enum LaundryTutorialStep { PickUp, Wash, TakeOut, HangUp, GetPaid }
