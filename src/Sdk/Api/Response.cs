using System.Text.Json;

namespace ZandrelSDK;

/// <summary>A reply that only says whether all went well.</summary>
public class AckResponse
{
    public long status;
    public bool success;
    public string message = "";
}

/// <summary>How a request to the server ended.</summary>
public readonly record struct Response<T>(T? data, long ResponseCode, bool IsConnectionError, bool IsProtocolError, bool Success, string Message)
    where T : class
{
    /// <summary>Reads what came back. A page that isn't what was asked for is a failure, whatever its status.</summary>
    public static Response<T> From(WebReply reply)
    {
        bool isProtocolError = !reply.IsConnectionError && !reply.IsSuccess;
        var data = default(T);
        string message = reply.Problem;
        try
        {
            if (reply.IsSuccess && reply.Text.Length > 0) data = ServerJson.Read<T>(reply.Text);
            else if (isProtocolError && reply.Text.StartsWith('{'))
            {
                string reason = ServerJson.Read<AckResponse>(reply.Text).message;
                if (reason.Length > 0) message = reason;
            }
        }
        catch (JsonException failure)
        {
            if (!isProtocolError)
                return new(default, reply.Status, IsConnectionError: false, IsProtocolError: true, Success: false,
                    $"The reply can't be read: {failure.Message}");
        }
        if (data is not AckResponse answer) return new(data, reply.Status, reply.IsConnectionError, isProtocolError, reply.IsSuccess, message);
        if (answer.status == 0) answer.status = reply.Status;
        return new(data, reply.Status, IsConnectionError: false, IsProtocolError: false, answer.success, answer.message);
    }
}
