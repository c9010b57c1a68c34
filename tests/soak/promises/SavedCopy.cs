namespace Marrowick.Soak;

static class SavedCopy
{
    /// <summary>Returns a copy of what is saved, as a game that is killed now would leave it.</summary>
    public static Preferences Copy(this Preferences saved)
    {
        var copy = new Preferences();
        foreach (var key in saved.Keys)
            if (saved.GetInt(key) is var number && saved.GetInt(key, 1) == number) copy.Set(key, number);
            else if (saved.GetFloat(key) is var part && saved.GetFloat(key, 1) == part) copy.Set(key, part);
            else copy.Set(key, saved.GetString(key));
        return copy;
    }
}
