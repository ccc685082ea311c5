namespace _Game.Scripts;

/// <summary>Base of what the tournament service answers. A reply that doesn't claim success has failed.</summary>
public class BaseModel
{
    public bool success;

    /// <summary>That of HTTP unless the reply names one; 0 if there was no reply.</summary>
    public int statusCode;
}
