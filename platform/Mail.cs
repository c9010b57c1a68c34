namespace Marrowick.Platform;

/// <summary>Opens a mail that is ready to be sent.</summary>
public interface IMail
{
    /// <summary>Reports what became of the mail, or the error.</summary>
    void Compose(string to, string subject, string body, Action<MailResult, string?> done);
}

public enum MailResult
{
    Unknown,
    Sent,
    Failed,
}

/// <summary>Hands over to the player's mail program, which never tells how it went on.</summary>
public sealed class DesktopMail(ILinks links) : IMail
{
    public async void Compose(string to, string subject, string body, Action<MailResult, string?> done)
    {
        var address = Uri.EscapeDataString(to).Replace("%40", "@"); // with the sign escaped it is no address any more
        var isOpen = await links.Open($"mailto:{address}?subject={Uri.EscapeDataString(subject)}&body={Uri.EscapeDataString(body)}");
        done(isOpen ? MailResult.Unknown : MailResult.Failed, isOpen ? null : "No mail program found.");
    }
}
