using System.Collections.Concurrent;
using System.Diagnostics;
using System.Text;

namespace Quenvar.Engine;

/// <summary>
/// Talks to web servers: encrypted ones only, unless they run on this computer. Keeps no cookies and follows no redirects for texts, as a redirected
/// request arrives without its body and whatever page answers it would count as a success.
/// </summary>
public static class Web
{
    /// <summary>Real seconds of play that an answer may take.</summary>
    public const float MaxWaitSeconds = 10;

    const int MaxAnswerBytes = 8 << 20;

    static readonly HashSet<Call> Calls = [];
    static readonly ConcurrentQueue<(Call Call, WebReply Reply)> Arrived = new();
    static readonly Dictionary<string, Action<WebRequest, Action<WebReply>>> StandIns = [];

    static int s_requestsUnderway;

    static Web() => Statics.OnReset(() =>
    {
        foreach (var call in Calls) call.Cancel();
        Calls.Clear();
        StandIns.Clear();
        Arrived.Clear();
    });

    /// <summary>Requests that the network still works on.</summary>
    internal static int RequestsUnderway => Volatile.Read(ref s_requestsUnderway);

    /// <summary>Whether secrets may be sent to an address. Addresses get logged, so none may hold a password itself.</summary>
    public static bool IsSafe(string address) => Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.UserInfo.Length == 0
        && (uri.Scheme == Uri.UriSchemeHttps || (uri.Scheme == Uri.UriSchemeHttp && uri.IsLoopback));

    /// <summary>Lets part of the program answer what is sent below an address, on a later frame; nothing of it reaches the network.</summary>
    public static void AddStandIn(string address, Action<WebRequest, Action<WebReply>> answer) => StandIns[address] = answer;

    /// <summary>Sends a request from the main thread. Answers once, there, on a later frame, also when nothing comes back.</summary>
    public static void Send(WebRequest request, Action<WebReply> answered)
    {
        var call = new Call(answered);
        Calls.Add(call);
        Later.InRealTime(MaxWaitSeconds, () => End(call, new(0, "", "There was no answer in time.")));
        foreach (var (address, answer) in StandIns)
        {
            if (!request.Address.StartsWith(address, StringComparison.Ordinal)) continue;
            answer(request, reply => End(call, reply));
            return;
        }
        Interlocked.Increment(ref s_requestsUnderway);
        // The first request of a run takes longer than a frame just to begin.
        Task.Run(async () =>
        {
            var reply = await Ask(request, call.Token);
            Arrived.Enqueue((call, reply));
            MainThread.Post(Deliver);
            Interlocked.Decrement(ref s_requestsUnderway);
        });
    }

    /// <summary>Waits at the end of the program, when no frames follow, for answers under way: that many real seconds at most.</summary>
    public static void WaitForAnswers(float seconds)
    {
        // Answers can lead to further requests.
        long start = Stopwatch.GetTimestamp();
        while (Calls.Count > 0 && Stopwatch.GetElapsedTime(start).TotalSeconds < seconds)
        {
            Deliver();
            Thread.Sleep(1);
        }
    }

    static void Deliver()
    {
        while (Arrived.TryDequeue(out var arrived)) End(arrived.Call, arrived.Reply);
    }

    static void End(Call call, WebReply reply)
    {
        if (!Calls.Remove(call)) return;
        call.Cancel();
        call.Answered.Raise(reply);
    }

    static async Task<WebReply> Ask(WebRequest request, CancellationToken cancelled)
    {
        try
        {
            if (!IsSafe(request.Address)) return new(0, "", "This is no address of an encrypted server.");
            using var message = new HttpRequestMessage(new(request.Method), request.Address);
            foreach (var (name, value) in request.Headers) message.Headers.TryAddWithoutValidation(name, value);
            if (request.Body is { } body)
            {
                message.Content = new ByteArrayContent(Encoding.UTF8.GetBytes(body));
                message.Content.Headers.ContentType = new("application/json");
            }
            using var response = await Clients.Find(request, message).SendAsync(message, cancelled);
            byte[] bytes = await response.Content.ReadAsByteArrayAsync(cancelled);
            if (request.ReadBytes is not null && response.IsSuccessStatusCode) request.ReadBytes(bytes);
            string text = request.ReadBytes is null ? Encoding.UTF8.GetString(bytes).TrimStart('\uFEFF') : "";
            return new((int)response.StatusCode, text, response.ReasonPhrase ?? "");
        }
        catch (Exception failure)
        {
            return new(0, "", failure.Message);
        }
    }

    static class Clients
    {
        /// <summary>For this computer, for others, and for what may be redirected. No proxy gets to see what is meant for this computer.</summary>
        public static readonly HttpClient Near = Create(mayUseProxy: false), Far = Create(), Following = Create(mayBeRedirected: true);

        public static HttpClient Find(WebRequest request, HttpRequestMessage message)
        {
            if (request.ReadBytes is not null) return Following;
            return message.RequestUri!.IsLoopback ? Near : Far;
        }

        static HttpClient Create(bool mayUseProxy = true, bool mayBeRedirected = false) => new(new SocketsHttpHandler
        {
            AllowAutoRedirect = mayBeRedirected,
            UseCookies = false,
            UseProxy = mayUseProxy,
            PooledConnectionLifetime = TimeSpan.FromMinutes(5),
        })
        {
            MaxResponseContentBufferSize = MaxAnswerBytes,
            Timeout = Timeout.InfiniteTimeSpan,
        };
    }

    /// <summary>One request; lives until it has its answer.</summary>
    sealed class Call(Action<WebReply> answered)
    {
        readonly CancellationTokenSource _source = new();

        public Action<WebReply> Answered => answered;

        public CancellationToken Token => _source.Token;

        public void Cancel() => _source.Cancel();
    }
}
