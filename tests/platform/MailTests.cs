/*
 * Checks how DesktopMail builds its address and reports the outcome, and which addresses
 * DesktopLinks refuses. For the first, the class itself serves as ILinks and keeps the address it
 * is asked to open; for the outcome, a small script takes the place of the system's opener.
 */
using System.Web;

namespace Marrowick.Tests;

public class MailTests : ILinks
{
    Uri? m_Opened;

    /// <summary>
    /// The interface demands this event, but nothing is raised here, so subscribers are ignored.
    /// </summary>
    event Action<Uri>? ILinks.Opened { add { } remove { } }

    void ILinks.Follow(Uri link) { }

    /// <summary>Accepts only absolute addresses, as the system's opener does.</summary>
    Task<bool> ILinks.Open(string address) => Task.FromResult(Uri.TryCreate(address, UriKind.Absolute, out m_Opened));

    [Fact]
    public void AMailOpensWithAllThatWasWrittenAndToNobodyElse()
    {
        // Unless the & is escaped, the rest of the subject becomes a cc field and the mail gets a
        // second recipient.
        const string subject = "Marrowick - Что-то & cc=eve@example.com";
        const string body = "Level: 24\nName: 100% ?&#";
        new DesktopMail(this).Compose("support@marrowick.example", subject, body, (_, error) => Assert.Null(error));

        Assert.Equal(("mailto", "support", "marrowick.example"), (m_Opened!.Scheme, m_Opened.UserInfo, m_Opened.Host));
        var fields = HttpUtility.ParseQueryString(m_Opened.Query);
        // Listing the names of all fields shows that no cc has slipped in, which comparing the two
        // values alone would miss.
        Assert.Equal("subject, body", string.Join(", ", fields.AllKeys));
        Assert.Equal((subject, body), (fields["subject"], fields["body"]));
    }

    /// <summary>
    /// A local file, a page without encryption and a text without a scheme must all give false.
    /// </summary>
    [Theory]
    [InlineData("file:///etc/hosts")]
    [InlineData("http://fair.example")]
    [InlineData("fair")]
    public async Task OnlySafePagesAndMailsAreOpened(string address) => Assert.False(await new DesktopLinks().Open(address));

    /// <summary>The system's opener starts in any case. Only its exit code tells whether there is a mail program.</summary>
    [Theory]
    [InlineData(0, MailResult.Unknown, null)]
    [InlineData(3, MailResult.Failed, "No mail program found.")]
    public async Task WhoHasNoMailProgramIsTold(int exitCode, MailResult result, string? error)
    {
        if (!OperatingSystem.IsLinux()) return; // other systems have an opener of their own
        var folder = Directory.CreateTempSubdirectory().FullName;
        var opener = Path.Combine(folder, "xdg-open");
        File.WriteAllText(opener, $"#!/bin/sh\nexit {exitCode}\n");
        // Without the right to execute, the script could not be started as a program.
        File.SetUnixFileMode(opener, UnixFileMode.UserRead | UnixFileMode.UserExecute);
        var path = Environment.GetEnvironmentVariable("PATH");
        // The folder comes first in PATH, so the script is found before an installed xdg-open.
        Environment.SetEnvironmentVariable("PATH", folder + Path.PathSeparator + path);
        try
        {
            var answer = new TaskCompletionSource<(MailResult, string?)>();
            new DesktopMail(new DesktopLinks()).Compose("support@marrowick.example", "", "", (end, fault) => answer.SetResult((end, fault)));
            // The answer comes through a callback. If it never came, the time limit would fail the
            // test instead of letting it hang.
            Assert.Equal((result, error), await answer.Task.WaitAsync(TimeSpan.FromSeconds(20)));
        }
        finally
        {
            // PATH belongs to the whole process, so it is put back even when the check fails.
            Environment.SetEnvironmentVariable("PATH", path);
            Directory.Delete(folder, true);
        }
    }
}
