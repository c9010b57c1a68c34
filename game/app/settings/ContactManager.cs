using System.Globalization;
using System.Reflection;

namespace Marrowick;

/// <summary>Writes mail to the makers of the game, with what they need to know to help.</summary>
public class ContactManager : Singleton<ContactManager>
{
    const string c_SupportAddress = "support@marrowick.example";

    /// <summary>Keys of the subjects that one can write about.</summary>
    public static readonly IReadOnlyList<string> Subjects =
        ["Contact_Bug", "Contact_Purchase", "Contact_Progress", "Contact_Idea", "Contact_Other"];

    string m_Recipient = c_SupportAddress;

    /// <summary>Updates the address, which may be changed from outside without a new version.</summary>
    public void GetContactEmail()
    {
        var address = FirebaseManager.Ins.ContactEmail;
        m_Recipient = address == "" ? c_SupportAddress : address;
    }

    public void SendMail(string subject)
    {
        if (subject == "")
        {
            Toast.Say("Contact_No_Subject");
            return;
        }
        Services.Current.Mail.Compose(m_Recipient, "Marrowick - " + subject, BuildMailBody(), (result, error) =>
        {
            if (error != null)
            {
                Log.Info("Mail failed: " + error);
                TellAddress();
                return;
            }
            Log.Info("Support email result: " + result);
            if (result == MailResult.Sent) Toast.Say("Contact_Sent");
        });
    }

    /// <summary>Tells the address, so that a player without a mail program can write in the browser.</summary>
    void TellAddress() => EventManager.Trigger(new OnNotice($"{Texts.Get("Contact_No_Mail")}\n{m_Recipient}") { UntilPress = true });

    static string BuildMailBody() => string.Join(Environment.NewLine,
        $"Mail_id : {Guid.NewGuid()}",
        $"User id {Device.Id}",
        $"App locale: {Texts.Language}",
        $"Device Language: {Device.Language}",
        $"Version: {ResolveVersionLabel()}",
        $"OS: {Device.System}",
        $"Device: {Device.Model}",
        $"Save Progress: {CloudSaveManager.Ins.AccStatus}",
        "",
        $"Level: {LevelManager.Ins.Number}",
        $"User name: {UserProfileManager.Ins.UserName}",
        string.Create(CultureInfo.InvariantCulture, $"Time: {World.Current.Clock.Now:yyyy-MM-dd HH:mm:ss}"));

    public static string ResolveVersionLabel() =>
        typeof(ContactManager).Assembly.GetCustomAttribute<AssemblyInformationalVersionAttribute>()?.InformationalVersion.Split('+')[0] ?? "";
}
