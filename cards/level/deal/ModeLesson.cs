namespace Marrowick;

/// <summary>What a level teaches with its own tutorial.</summary>
public enum ModeLesson { None, Order, Ice, KeyLock }

static class ModeLessons
{
    /// <summary>Under which is saved that it was given.</summary>
    public static string Key(this ModeLesson lesson) => lesson switch
    {
        ModeLesson.KeyLock => "MOD_KEY_LOCK_UNLOCK_TUT",
        ModeLesson.Ice => "MOD_LOCK_ICE_UNLOCK_TUT",
        _ => "MOD_ODER_UNLOCK_TUT",
    };
}
