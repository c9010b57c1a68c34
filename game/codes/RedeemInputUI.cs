namespace Marrowick;

/// <summary>Popup in which the player types a redeem code.</summary>
public class RedeemInputUI : PopupUI
{
    readonly TextInput m_Code;
    readonly TextButton m_Submit;

    public RedeemInputUI() : base("Redeem_Code", 880, 680, Hue.Gold)
    {
        Frame.AddHero(new GiftBox(Hue.Plum, Hue.Gold), 340);
        Sheet.Add(new Image(new Well(), 740, 124)).At(70, 130);
        m_Code = Sheet.Add(new TextInput(Letters.OnCream(Letters.Row), 680, 100) { OwnsScreen = true, Align = Align.Center }).At(100, 142);
        m_Code.Hint.Say("Redeem_Hint");
        m_Submit = Sheet.Add(new TextButton(Hue.Leaf, "Redeem_Submit", 420, 140)).At(230, 440); // leaves room for the notice that a code is wrong
        m_Submit.SetListener(Submit);
    }

    public override void Open()
    {
        base.Open();
        AskForCode();
    }

    /// <summary>Focuses the input and selects the code in it, so that typing replaces it.</summary>
    void AskForCode()
    {
        m_Submit.SetInteractable(true, true);
        m_Code.Focus();
        m_Code.SelectAll();
    }

    void Submit()
    {
        if (m_Code.Text == "")
        {
            Toast.Say("Redeem_Empty");
            return;
        }
        m_Submit.SetInteractable(false, true);
        RedeemCodeManager.Ins.ClaimRedeemCode(m_Code.Text, m_Code.Clear, AskForCode);
    }
}
