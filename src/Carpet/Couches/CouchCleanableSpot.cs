namespace _Game.Scripts;

/// <summary>A cell of a couch that is cleaned in one go.</summary>
public sealed class CouchCleanableSpot
{
    public enum States { Dirty, Foamed, Watered }

    /// <summary>The middle of the spot, seen from the couch's model along the world's axes.</summary>
    public Vector3 position;

    public States state;
}
