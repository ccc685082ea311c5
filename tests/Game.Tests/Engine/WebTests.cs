namespace Quenvar.Tests;

public sealed class WebTests : WorldWithSaves
{
    const string Page = "<html>Log in</html>";

    [Fact]
    public void A_server_hears_all_that_is_sent_to_it()
    {
        HeardRequest? heard = null;
        using var server = new LoopbackServer(request =>
        {
            heard = request;
            return LoopbackServer.MakeReply("");
        });
        World.Server = server;
        Web.Send(new("PUT", server.Address + "/a?b") { Body = "{\"ü\":1}", Headers = [("Authorization", "0f")] }, _ => { });
        World.WaitUntil(() => heard is not null, 1);
        Assert.Equal(("PUT", "/a?b", "{\"ü\":1}", "0f", "application/json"),
            (heard!.Method, heard.Path, heard.Body, heard.Headers["authorization"], heard.Headers["content-type"]));
    }

    [Theory]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 10\r\n\r\nschön \"1\"", 200, "schön \"1\"")]
    [InlineData("HTTP/1.1 422 No\r\nContent-Length: 2\r\n\r\nno", 422, "no")]
    [InlineData("HTTP/1.1 302 Found\r\nLocation: /login\r\nContent-Length: 0\r\n\r\n", 302, "")]
    [InlineData(Page, 0, "")]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 100\r\n\r\n{", 0, "")]
    [InlineData("flood", 0, "")]
    [InlineData("down", 0, "")]
    public void Every_request_has_one_answer(string reply, int status, string text)
    {
        using var server = new LoopbackServer(_ => reply == "flood" ? LoopbackServer.MakeReply(new string('x', 10 << 20)) : reply);
        server.IsDown = reply == "down";
        World.Server = server;
        var replies = Send(server);
        World.WaitUntil(() => replies.Count == 1, 9);
        World.AssertStays(() => replies.Count == 1, 5);
        Assert.Equal((status, text), (replies[0].Status, replies[0].Text));
    }

    [Fact]
    public void A_server_that_says_nothing_is_given_up_after_some_seconds()
    {
        using var server = new LoopbackServer(_ => null);
        World.Server = server;
        var replies = Send(server);
        World.AssertStays(() => replies.Count == 0, 9);
        World.WaitUntil(() => replies.Count == 1, 5);
        Assert.Equal(0, replies[0].Status);
    }

    static List<WebReply> Send(LoopbackServer server)
    {
        var replies = new List<WebReply>();
        Web.Send(new("GET", server.Address), replies.Add);
        Assert.Empty(replies);
        return replies;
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
        World.Run(1); // longer than it takes to arrive
        Assert.Equal((isThere, problem), (answers.Single().Picture is { Aspect: 8 }, answers[0].Problem));
    }

    /// <summary>Players choose their pictures, and somebody always has a huge one.</summary>
    [Theory]
    [InlineData(1024, 1, true)]
    [InlineData(1, 1024, true)]
    [InlineData(1025, 1, false)]
    [InlineData(1, 1025, false)]
    public void A_picture_that_is_too_large_is_refused(int width, int height, bool isTaken)
    {
        using var server = new LoopbackServer(_ => LoopbackServer.MakeReply(MakeBitmap(width, height)));
        World.Server = server;
        bool? isThere = null;
        PictureDownload.Start(server.Address, (found, _) => isThere = found is not null);
        World.WaitUntil(() => isThere is not null, 5);
        Assert.Equal(isTaken, isThere);
    }

    /// <summary>A black picture in a form without any letter that a text couldn't hold.</summary>
    static string MakeBitmap(int width, int height)
    {
        int rowLength = (width * 3 + 3) / 4 * 4;
        int[] header = [54 + rowLength * height, 0, 54, 40, width, height, 1 | 24 << 16, 0, 0, 0, 0, 0, 0];
        return "BM" + string.Concat(header.SelectMany(BitConverter.GetBytes).Select(part => (char)part)) + new string('\0', rowLength * height);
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
