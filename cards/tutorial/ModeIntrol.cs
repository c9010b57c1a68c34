using System.Collections;

namespace Marrowick;

/// <summary>Introduces a new kind of card or dock: a piece of the table shows it at work, over and over.</summary>
public abstract class ModeIntrol : IntrolUI
{
    readonly PopupFrame m_Frame;
    readonly Rect m_Stage;
    readonly TextButton m_Continue;

    protected ModeIntrol(string title, string text)
    {
        m_Frame = Add(new PopupFrame(title, 940, 1290, Hue.Lagoon));
        m_Frame.CloseButton.SetActive(false);
        var table = m_Frame.Sheet.Add(new Rect { Clip = Clip.Round(40) }).Box(50, 100, 840, 730);
        table.Add(new Image(new Ground(LevelTheme.Normal), 840, 730));
        m_Stage = table.Add(new Rect(840, 730) { Zoom = 1.12f, Position = new Vector2(0, -25) });
        m_Frame.Ribbon.ToFront();
        m_Frame.Sheet.Add(new Label(Letters.OnCream(52), "", 820, 210) { Wrap = true }.Say(text)).At(60, 850);
        m_Continue = m_Frame.Sheet.Add(new TextButton(Hue.Leaf, "Continue", 460)).At(240, 1090);
        m_Continue.SetListener(EndIntro);
    }

    /// <summary>Lays things on the empty table and shows how they work. Called again and again.</summary>
    protected abstract IEnumerator Show();

    public override void ConfigStart()
    {
        Run(ShowAgain());
        Run(OfferEnd());
    }

    IEnumerator ShowAgain()
    {
        while (true)
        {
            m_Stage.DestroyChildren();
            m_Stage.Alpha = 0;
            m_Stage.FadeTo(1, .25f);
            yield return Show();
            yield return 1.2f;
            yield return m_Stage.FadeTo(0, .25f);
        }
    }

    public override void BackKey() => m_Continue.Click();

    /// <summary>Shows the button that ends the introduction after a moment, so that no tap meant for the board presses it.</summary>
    IEnumerator OfferEnd()
    {
        m_Continue.SetInteractable(false);
        m_Continue.Zoom = 0;
        yield return 1.3f;
        yield return m_Continue.ScaleTo(1, .3f).Ease(Ease.OutBack);
        m_Continue.SetInteractable(true);
    }

    // Things on the table

    protected Image Lay(Look look, float size, float x, float y) => m_Stage.Add(new Image(look, size, size) { Position = new Vector2(x, y) });

    protected Image LayCard(Look look, float x, float y) => m_Stage.Add(new Image(look, CardBody.Width, CardBody.Height) { Position = new Vector2(x, y) });

    /// <summary>Lays down the title card of a topic that collects three cards. Returns the label with its count.</summary>
    protected Label LayTitle(string topic, float x)
    {
        var info = DataGameManager.Ins.GetTopicByname(topic);
        var card = LayCard(new CardTitle(info.IconTopic!.Name, info.Hue, Ordered: DataGameManager.Ins.IsTopicOder(topic)), x, 185);
        card.Add(CardTitle.NameLabel().Say(info.LocalizeName));
        var count = card.Add(CardTitle.CountLabel());
        count.Text = "0/3";
        return count;
    }

    /// <summary>Moves a card onto the title card, and counts it there.</summary>
    protected static IEnumerator Collect(Image card, Label count, int number)
    {
        var title = count.Parent!;
        card.ToFront();
        yield return card.MoveTo(title.Position, .45f).Ease(Ease.InOutQuad);
        card.Position += new Vector2(0, 6 * number);
        card.ToBack();
        count.Text = $"{number}/3";
        title.PunchScale(.08f, .25f, 8, .6f);
        AudioControler.Ins.PlayAudio(AudioControler.StreakObjectTouch, .4f);
    }
}
