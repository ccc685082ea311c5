/*
 * Sends a mail through a recording host and checks that subject and body arrive percent-encoded,
 * since a bare & would end the text early and start another field.
 */
using PlovikStudio.Utilities;

namespace Quenvar.Tests;

public sealed class URLHandlerTests
{
    [Fact]
    public void A_mail_has_its_whole_text_whatever_stands_in_it()
    {
        using var world = new HeadlessWorld();
        var host = new RecordingHost();
        App.Host = host;
        URLHandler.SendEmail("help@example.com", "Soap & foam", "1 & 2\n3 = 4?");
        Assert.Equal("mailto:help@example.com?subject=Soap%20%26%20foam&body=1%20%26%202%0A3%20%3D%204%3F",
            Assert.Single(host.OpenedAddresses).AbsoluteUri);
    }
}
