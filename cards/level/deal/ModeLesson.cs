namespace Marrowick;

/// <summary>What a level teaches with its own tutorial.</summary>
public enum ModeLesson { None, Order, Ice, KeyLock }

static class ModeLessons
{
    static readonly Saved<bool> s_Order = new("MOD_ODER_UNLOCK_TUT"), s_Ice = new("MOD_LOCK_ICE_UNLOCK_TUT");
    static readonly Saved<bool> s_KeyLock = new("MOD_KEY_LOCK_UNLOCK_TUT");

    /// <summary>The saved value that tells whether the lesson was given.</summary>
    public static Saved<bool> IsDone(this ModeLesson lesson) => lesson switch
    {
        ModeLesson.KeyLock => s_KeyLock,
        ModeLesson.Ice => s_Ice,
        _ => s_Order,
    };
}
