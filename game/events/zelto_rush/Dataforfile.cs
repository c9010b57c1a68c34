namespace Marrowick;

/// <summary>Profile of a simulated racer, as it is saved.</summary>
public sealed class Dataforfile
{
    public string UserName = "";
    public string Avatarkey = "";
    public string FrameKey = "";
    public bool HasZeltoPass;
    public int Level;
    public int FirtTryWin;
    public int PropellerMaxStreak;
    public int ZeltoMaxStreak;
}
