namespace Marrowick;

/// <summary>Button with a face, frame or badge. A tap chooses it, or tells how it is earned.</summary>
public class ProfileIcon : BaseButton
{
    readonly Image m_Light;
    readonly Image m_Seal;
    readonly Image m_Lock;

    public ProfileIcon(string item, Look look, float size) : base(look, size, size)
    {
        FollowsReader = false;
        Item = item;
        m_Light = Add(new Image(new Halo("#8FE04A", 1), size * 2, size * 2));
        m_Light.ToBack();
        m_Seal = Add(new Image(new DoneSeal(), 84, 84) { Position = new Vector2(size * .47f, size * -.45f) });
        m_Lock = Add(new Image(new PadlockIcon(KeyHue.Yellow), 84, 84) { Position = new Vector2(size * .43f, size * -.42f) });
    }

    /// <summary>Name of the face, frame or badge.</summary>
    public string Item { get; }

    public bool IsLocked => m_Lock.ActiveSelf;

    public void Configure(bool isChosen)
    {
        var isOwned = UserProfileManager.Owns(Item);
        m_Lock.SetActive(!isOwned);
        Face!.Grey = !isOwned;
        m_Light.SetActive(isChosen);
        m_Seal.SetActive(isChosen);
    }
}
