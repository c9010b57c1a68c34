using System.Collections;

namespace Marrowick;

/// <summary>The picture of one stage, as far as it is put together.</summary>
public sealed class MissionStageJigsawView : BaseButton
{
    public const float Wide = 670, Tall = 540;

    const float c_Frame = 18, c_Radius = 23;

    readonly int m_Stage;
    readonly Image[] m_Pieces;
    int m_Flying;

    public MissionStageJigsawView(int stage)
        : base(new FramedView(new JigsawPicture(JigsawPicture.Views[stage - 1]), Hue.Cream) { Radius = 34, Thick = c_Frame }, Wide, Tall)
    {
        m_Stage = stage;
        FollowsReader = false;
        SizeClick = .98f;
        var (wide, tall) = (Wide - 2 * c_Frame, Tall - 2 * c_Frame);
        var picture = Face!.Add(new Rect(wide, tall) { Clip = Clip.Round(c_Radius) });
        var view = JigsawPicture.Views[stage - 1];
        m_Pieces = [.. Enumerable.Range(0, Jigsaw.Pieces).Select(piece => picture.Add(new Image(new JigsawBit(view, piece), wide, tall)))];
        Face.Add(new Image(new Pane(c_Radius), wide, tall));
    }

    /// <summary>True if no piece is on its way to its gap.</summary>
    public bool IsAtRest => m_Flying == 0;

    public void Refresh()
    {
        for (var piece = 0; piece < m_Pieces.Length; piece++)
            m_Pieces[piece].SetActive(MissionStageManager.Ins.IsMissionClaimed(m_Stage, (MissionStageMissionSlot)piece));
    }

    /// <summary>Lets a new piece grow in the middle of the picture and drop into its gap.</summary>
    public IEnumerator Place(int piece)
    {
        m_Flying++;
        var flying = m_Pieces[piece];
        var toMiddle = new Vector2(piece % 2 == 0 ? flying.Width : -flying.Width, piece < 2 ? -flying.Height : flying.Height) / 4;
        flying.ToFront();
        (flying.Alpha, flying.Zoom, flying.Position) = (0, .35f, toMiddle * .35f);
        flying.FadeTo(1, .22f);
        flying.MoveTo(toMiddle * 1.15f, .32f).Ease(Ease.OutBack);
        yield return flying.ScaleTo(1.15f, .32f).Ease(Ease.OutBack);
        flying.MoveTo(Vector2.Zero, .45f).Ease(Ease.InOutCubic);
        yield return flying.ScaleTo(1, .45f).Ease(Ease.InOutCubic);
        m_Flying--;
        AudioControler.Ins.PlayAudio(AudioControler.MissionStageJigsawPieceIn, .35f);
        AudioControler.Ins.PlayHaptic(HapticType.Emphasis_Medium);
        Effects.Burst.PlayOn(this, -toMiddle);
        Face!.PunchScale(.03f, .3f, 3);
    }

    /// <summary>Puts all pieces into their places, also those that were still flying when the picture was hidden.</summary>
    protected override void OnDisabled()
    {
        base.OnDisabled();
        m_Flying = 0;
        foreach (var piece in m_Pieces)
        {
            piece.KillTweens();
            (piece.Alpha, piece.Zoom, piece.Position) = (1, 1, Vector2.Zero);
        }
    }
}
