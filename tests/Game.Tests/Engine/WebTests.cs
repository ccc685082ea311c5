namespace Quenvar.Tests;

public sealed class WebTests : WorldWithSaves
{
    const string Page = "<html>Log in</html>";

    [Theory]
    [InlineData("answer", 200, "schön \"1\"")]
    [InlineData("refusal", 422, "no")]
    [InlineData("redirect", 302, "")]
    [InlineData("silence", 0, "")]
    [InlineData("nonsense", 0, "")]
    [InlineData("half", 0, "")]
    [InlineData("flood", 0, "")]
    [InlineData("down", 0, "")]
    public void Every_request_has_one_answer(string kind, int status, string text)
    {
        HeardRequest? heard = null;
        using var server = new LoopbackServer(request =>
        {
            heard = request;
            return kind switch
            {
                "answer" => LoopbackServer.MakeReply(text),
                "refusal" => LoopbackServer.MakeReply(text, status),
                "redirect" => "HTTP/1.1 302 Found\r\nLocation: /login\r\nContent-Length: 0\r\n\r\n",
                "silence" => null,
                "nonsense" => Page,
                "half" => "HTTP/1.1 200 OK\r\nContent-Length: 100\r\n\r\n{",
                _ => LoopbackServer.MakeReply(new string('x', 10 << 20)),
            };
        }) { IsDown = kind == "down" };
        World.Server = server;
        var replies = new List<WebReply>();
        Web.Send(new("PUT", server.Address + "/a?b") { Body = "{\"ü\":1}", Headers = [("Authorization", "0f")] }, replies.Add);
        Assert.Empty(replies);
        World.Run(9);
        Assert.Equal(kind == "silence" ? 0 : 1, replies.Count);
        World.Run(5);
        Assert.Equal((status, text), (replies.Single().Status, replies[0].Text));
        if (kind == "down") return;
        Assert.Equal(("PUT", "/a?b", "{\"ü\":1}", "0f", "application/json"),
            (heard!.Method, heard.Path, heard.Body, heard.Headers["authorization"], heard.Headers["content-type"]));
    }

    [Fact]
    public void Nothing_is_sent_to_an_address_that_isnt_safe()
    {
        using var server = new LoopbackServer(_ => null);
        World.Server = server;
        WebReply? reply = null;
        Web.Send(new("POST", "http://example.com/") { Body = "secret" }, answer => reply = answer);
        World.WaitUntil(() => reply is not null, 1);
        Assert.Equal((0, "This is no address of an encrypted server."), (reply!.Value.Status, reply.Value.Problem));
    }

    [Theory]
    [InlineData("picture", true, "")]
    [InlineData("moved", true, "")]
    [InlineData("page", false, "This is no picture.")]
    [InlineData("lost", false, "404 Status")]
    public void A_picture_arrives_also_from_where_it_has_moved_to(string path, bool isThere, string problem)
    {
        const string picture = "\0\0\u0008\u0001U"; // the simplest format: eight pixels in a row
        using var server = new LoopbackServer(request => request.Path switch
        {
            "/picture" => LoopbackServer.MakeReply(picture),
            "/moved" => "HTTP/1.1 302 Found\r\nLocation: /picture\r\nContent-Length: 0\r\nConnection: close\r\n\r\n",
            "/page" => LoopbackServer.MakeReply(Page),
            _ => LoopbackServer.MakeReply("", 404),
        });
        World.Server = server;
        var answers = new List<(Picture? Picture, string Problem)>();
        PictureDownload.Start($"{server.Address}/{path}", (found, why) => answers.Add((found, why)));
        World.Run(1);
        Assert.Equal((isThere, problem), (answers.Single().Picture is { Aspect: 8 }, answers[0].Problem));
    }

    [Theory]
    [InlineData("https://example.com/a", true)]
    [InlineData("http://localhost:80", true)]
    [InlineData("http://[::1]/", true)]
    [InlineData("http://example.com", false)]
    [InlineData("http://127.0.0.1.example.com", false)]
    [InlineData("https://me:word@example.com", false)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("", false)]
    public void Secrets_go_to_safe_addresses_only(string address, bool isSafe) => Assert.Equal(isSafe, Web.IsSafe(address));
}
