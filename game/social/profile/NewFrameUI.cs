/*
 * Takes won frames one at a time from the saved list UserProfileManager.NewFrames and celebrates
 * each. Open removes the first name and starts Present, which shows the portrait with the worn
 * frame and then swaps in the new one. From there the cross closes the window, or Wear equips the
 * frame and Fly carries the portrait to the home button. Either way, Closed calls ShowAll again
 * until the list is empty.
 */
using System.Collections;

namespace Marrowick;

/// <summary>Celebrates a frame that the player has won. If they put it on, their portrait flies to its place at home.</summary>
public sealed class NewFrameUI : CoveringUI
{
    const float c_FlyTime = .75f, c_Arc = 60;

    static readonly Vector2 s_Middle = new(0, 140);

    readonly Rect m_Scene;
    readonly TitleRibbon m_Title;
    readonly Image m_Portrait;
    readonly Label m_Name, m_Reason;
    readonly TextButton m_Wear;
    readonly SlabButton m_Close;

    string m_Frame = "";
    bool m_Flies;

    public NewFrameUI()
    {
        m_Scene = Add(new Rect { Touch = true }.Stretch());
        m_Scene.Add(new Image(Spotlight.Rose with { Middle = .42f, Reach = .62f }, 0, 0)).Stretch();
        m_Scene.Add(new Image(new RaysLook(22, .3f), 2300, 2300) { Position = s_Middle }).Spin();
        m_Scene.Add(new Image(new Halo("#FFFFFF", .9f), 1000, 1000) { Position = s_Middle });
        m_Title = m_Scene.Add(new TitleRibbon(Hue.Plum, "Frame_New", 720, 160) { Position = new Vector2(0, 654) });
        m_Name = m_Scene.Add(new Label(Letters.Prize(120), "", 900) { Position = new Vector2(0, -286) });
        m_Reason = m_Scene.Add(new Label(Letters.OnScene(50), "", 900, 130) { Position = new Vector2(0, -420), Wrap = true });
        m_Wear = m_Scene.Add(new TextButton(Hue.Leaf, "Frame_Wear", 620, 176) { Position = new Vector2(0, -648) });
        m_Close = AddCross(m_Scene);
        // Lies outside m_Scene, so that it stays visible when Fly fades the scene out.
        m_Portrait = Add(new Image(null, 420, 420));
        m_Wear.SetListener(Wear);
        m_Close.SetListener(() => Close(c_FadeTime));
    }

    /// <summary>
    /// Turns false for the flight, when home has to be seen behind the fading scene.
    /// </summary>
    public override bool CoversAll => !m_Flies;

    /// <summary>Shows all new frames one after the other, since one win may bring two.</summary>
    public static void ShowAll()
    {
        if (UserProfileManager.Ins.NewFrames.Count > 0) UIManager.Ins.OpenUI<NewFrameUI>().Closed += ShowAll;
    }

    public override void Open()
    {
        base.Open();
        m_Flies = false;
        var profile = UserProfileManager.Ins;
        var frame = profile.NewFrames.FirstOrDefault() ?? profile.FrameName;
        // Saved before the show starts, so a frame isn't celebrated again if the game ends
        // halfway. The getter builds a new list on each call, so only assigning one changes the
        // save.
        profile.NewFrames = [.. profile.NewFrames.Skip(1)];
        m_Frame = frame;
        var row = UserPofileData.Shipped.FameDatabase.Find(row => row.FameName == frame)!;
        m_Name.Say($"Frame_{frame}");
        // LevelUnLock counts won levels, so 9 reads as level 10, the same number that the frame's
        // Notice gives.
        if (row.Earned == "") m_Reason.Say("Frame_ForLevel", row.LevelUnLock + 1);
        else m_Reason.Say($"{row.Earned}_Won");
        Run(Present());
    }

    /// <summary>Shows the player's portrait and puts the new frame around it.</summary>
    IEnumerator Present()
    {
        // Undoes what an earlier flight leaves behind: a scene with alpha 0 and a portrait far
        // from the middle.
        m_Scene.KillTweens();
        m_Scene.Alpha = 1;
        m_Portrait.KillTweens();
        m_Portrait.Look = UserProfileManager.Ins.Portrait;
        m_Portrait.Position = s_Middle;
        m_Portrait.PopIn(.35f);
        m_Title.PopIn(.35f).Delay(.1f);
        foreach (var part in (Rect[])[m_Name, m_Reason, m_Wear]) part.Zoom = 0;
        yield return .3f;
        m_Portrait.Look = UserPofileData.Shipped.PortraitOf(UserProfileManager.Ins.AvatarName, m_Frame);
        m_Portrait.PunchScale(.2f, .5f, 4, .6f);
        AudioControler.Ins.PlayAudio(AudioControler.Win_Stage_SFX);
        AudioControler.Ins.PlayHaptic(HapticType.Emphasis_Medium);
        Effects.Burst.PlayOn(m_Portrait);
        Effects.Confetti.PlayBehind(m_Title);
        foreach (var part in (Rect[])[m_Name, m_Reason, m_Wear])
        {
            part.PopIn(.3f);
            yield return .1f;
        }
    }

    void Wear()
    {
        if (m_Flies) return;
        // Saved before the flight. The home button still shows the old frame, since its Refresh
        // waits while this window is open.
        UserProfileManager.Ins.EquipFrame(m_Frame);
        Run(Fly());
    }

    /// <summary>Lets the portrait fly in an arc to the corner where home shows the player.</summary>
    IEnumerator Fly()
    {
        m_Flies = true;
        using var shield = GameManager.Ins.Block(this);
        var button = UIManager.Ins.GetUI<HomeUI>().Profile;
        var start = m_Portrait.Position;
        var end = SpotAt(button.WorldMiddle);
        var way = end - start;
        // Control point of a curve, c_Arc to the side of the straight way's middle. From (0, 140)
        // to (-300, 540) the way is 500 long and the point is (-198, 304). The portrait passes at
        // half that distance, 30 from the straight line.
        var side = (start + end) / 2 + new Vector2(-way.Y, way.X) / way.Length() * c_Arc;
        m_Scene.FadeTo(0, c_FadeTime);
        m_Portrait.ScaleTo(button.Picture.Width / m_Portrait.Width, c_FlyTime).Ease(Ease.OutCubic);
        yield return Tween.Float(0, 1, c_FlyTime, t =>
            m_Portrait.Position = start * ((1 - t) * (1 - t)) + side * (2 * t * (1 - t)) + end * (t * t)).Ease(Ease.InOutSine).Link(this);
        button.Picture.ShowOwn();
        button.Picture.Jump();
        CloseDirectly();
    }

    public override void BackKey() => m_Close.Click();
}
