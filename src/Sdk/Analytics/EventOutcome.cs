namespace _Game.Scripts;

/// <summary>What came of something that was shown or offered.</summary>
public enum EventOutcome { Show, Pass, Skip, Buy, ReBuy, Click, No_Level, Success, Fail }
