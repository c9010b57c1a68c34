namespace Marrowick;

/// <summary>The file of the forms of keys and locks: the shipped one, and the level editor's own.</summary>
public static class DataFormModeJsonUtility
{
    public static DataFormMode Shipped()
    {
        var forms = new DataFormMode();
        ReadFromFile(forms, Assets.Path("content/levels/DataFormMode.json"));
        return forms;
    }

    /// <summary>False, with a line that says why, and the forms stay as they are when the file is missing or damaged.</summary>
    public static bool ReadFromFile(DataFormMode target, string filePath)
    {
        try
        {
            JsonText.Overwrite(File.ReadAllText(filePath), target);
            return true;
        }
        catch (Exception fault) when (fault is IOException or FormatException)
        {
            Log.Warn($"{Path.GetFileName(filePath)} can't be read: {fault.Message}");
            return false;
        }
    }
}
