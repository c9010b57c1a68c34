using SkiaSharp;

namespace Marrowick.Tests;

public class TextInputTests
{
    readonly World m_World = World.Headless();
    readonly TextInput m_Field;
    readonly List<string> m_Told = [];

    public TextInputTests()
    {
        m_Field = m_World.Root.Add(new TextInput(new TextLook(48, SKColors.Black), 600, 100) { MaxLength = 6 });
        m_Field.Changed += text => m_Told.Add(text);
        m_Field.Ended += text => m_Told.Add(text + "!");
        m_World.Step(.1f);
    }

    void Press(params EditKey[] keys)
    {
        foreach (var key in keys) m_World.Keys.Typing!.Edit(key, false);
    }

    [Fact]
    public void ATapTakesTheFocusAndKeysEditWholeLetters()
    {
        m_World.Tap(m_Field);
        m_World.Keys.Typing!.Type("Nae\u0301");
        Press(EditKey.Copy, EditKey.Backspace, EditKey.Left, EditKey.Left);
        m_World.Keys.Typing.Type("A");
        Press(EditKey.Delete, EditKey.End);
        m_World.Keys.Typing.Type("na\nlong");
        Press(EditKey.Enter);

        Assert.Equal("Aanalo", m_Field.Text);
        Assert.Equal(["Nae\u0301", "Na", "ANa", "Aa", "Aanalo", "Aanalo!"], m_Told);
        Assert.Null(m_World.Keys.Typing);
        Assert.Null(m_World.Keys.Copied); // nothing was selected
    }

    [Fact]
    public void ATapElsewhereEndsItAndOneInsidePutsTheCaret()
    {
        m_Field.Text = "iWWW";
        m_World.Tap(m_Field.WorldPosition + new Vector2(-297, 0));
        m_World.Keys.Typing!.Type("<");
        m_World.Tap(m_Field.WorldPosition + new Vector2(290, 0));
        m_World.Keys.Typing!.Type(">");
        m_World.Tap(new Vector2(0, -500));
        Assert.Equal("<iWWW>!", m_Told[^1]);
        Assert.False(m_Field.Focused);
    }

    /// <summary>Touchpads press and release within one frame. The text must be complete before the tapped button can use it.</summary>
    [Fact]
    public void AQuickTapElsewhereEndsItBeforeThatAnswers()
    {
        m_World.Root.Add(new BaseButton(null, 100, 100)).At(0, 0).SetListener(() => m_Told.Add("tapped"));
        m_World.Tap(m_Field);
        m_World.Keys.Typing!.Type("Bo");
        m_World.Pointer.Press(m_World.Root.All<BaseButton>().Single().WorldPosition);
        m_World.Pointer.Release();
        m_World.Run(.1f);
        Assert.Equal(["Bo", "Bo!", "tapped"], m_Told);
    }

    /// <summary>A slow second click only moves the caret, so that a correction doesn't replace the whole name.</summary>
    [Theory]
    [InlineData(0, "Bo")]
    [InlineData(.3f, "AnaBo")]
    public void ADoubleClickSelectsAll(float pause, string text)
    {
        m_Field.Text = "Ana";
        m_World.Drag(m_Field.WorldMiddle, m_Field.WorldMiddle, .2f);
        m_World.Run(pause);
        m_World.Tap(m_Field);
        m_World.Keys.Typing!.Type("Bo");
        Assert.Equal(text, m_Field.Text);
    }

    /// <summary>The hint must stay while the empty field has the focus, as some screens focus it as soon as they open.</summary>
    [Fact]
    public void TheHintStaysUntilSomethingIsTyped()
    {
        m_Field.Focus();
        Assert.True(m_Field.Hint.Active);
        m_World.Keys.Typing!.Type("A");
        Assert.False(m_Field.Hint.Active);
        Press(EditKey.Backspace);
        Assert.True(m_Field.Hint.Active);
    }
}
