namespace Marrowick;

/// <summary>Asks players who still have the name that came with the game for one of their own.</summary>
public class UserNameChangeUI : PopupUI
{
    readonly Image m_Portrait;
    readonly TextInput m_Name;

    public UserNameChangeUI() : base("Profile_Name", 880, 560, Hue.Lagoon)
    {
        m_Portrait = Frame.AddHero(null, 240);
        Sheet.Add(new Image(new Well(), 740, 124)).At(70, 150);
        m_Name = Sheet.Add(new TextInput(Letters.OnCream(Letters.Row), 680, 100)
        {
            OwnsScreen = true, Align = Align.Center, MaxLength = UserProfileManager.LongestName,
        }).At(100, 162);
        m_Name.Hint.Say("Profile_NameHint");
        Sheet.Add(new TextButton(Hue.Leaf, "Profile_Save", 420, 140)).At(230, 340).SetListener(Save);
    }

    public override void Open()
    {
        base.Open();
        m_Portrait.Look = UserProfileManager.Ins.Portrait;
        m_Name.Clear();
        m_Name.Focus();
    }

    void Save()
    {
        var isNamed = UserProfileManager.Ins.Rename(m_Name.Text);
        Toast.Say(isNamed ? "NotiSysterm_Saved_Successfully" : "PleaseEnterName");
        if (isNamed) Close(c_FadeTime);
        else m_Name.Clear(); // removes blanks, which can't be seen
    }
}
