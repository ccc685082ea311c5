namespace Quenvar.Engine;

/// <summary>How a request ended. A status of 0 means that there was no whole answer; the problem then says why.</summary>
public readonly record struct WebReply(int Status, string Text, string Problem = "")
{
    public bool IsConnectionError => Status == 0;

    public bool IsSuccess => Status is >= 200 and < 300;
}
