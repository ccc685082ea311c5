namespace Quenvar.Playthrough;

/// <summary>What somebody does all day.</summary>
enum Habit { Buying, Carrying, Idling }

/// <summary>Somebody who works in one business.</summary>
abstract class WorkingBot : Bot
{
    /// <summary>Only while he buys he takes what is free, too. When he idles he does nothing but collect the money.</summary>
    public Habit Habit { get; set; }

    public abstract bool IsThere { get; }
}
