namespace _Game.Scripts;

/// <summary>How tickets pay for rewarded offers.</summary>
public enum TicketUsingState
{
    Forced,
    ConditionalButton,
    NonConditionalButton,
}
