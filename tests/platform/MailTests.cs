using System.Web;

namespace Marrowick.Tests;

public class MailTests : ILinks
{
    Uri? m_Opened;

    event Action<Uri>? ILinks.Opened { add { } remove { } }

    void ILinks.Follow(Uri link) { }

    /// <summary>The same demand as the system's opener has.</summary>
    bool ILinks.Open(string address) => Uri.TryCreate(address, UriKind.Absolute, out m_Opened);

    [Fact]
    public void AMailOpensWithAllThatWasWrittenAndToNobodyElse()
    {
        const string subject = "Marrowick - Что-то & cc=eve@example.com";
        const string body = "Level: 24\nName: 100% ?&#";
        new DesktopMail(this).Compose("support@marrowick.example", subject, body, (_, error) => Assert.Null(error));

        Assert.Equal(("mailto", "support", "marrowick.example"), (m_Opened!.Scheme, m_Opened.UserInfo, m_Opened.Host));
        var fields = HttpUtility.ParseQueryString(m_Opened.Query);
        Assert.Equal("subject, body", string.Join(", ", fields.AllKeys));
        Assert.Equal((subject, body), (fields["subject"], fields["body"]));
    }
}
