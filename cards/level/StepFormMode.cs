/*
 * Pairs a form's name, c_NoForm until set, with its lock and key entries.
 */
namespace Marrowick;

public sealed class StepFormMode
{
    public string NameFormMode = LevelDataBase.c_NoForm;
    public List<DataCardLockKey> ListDataCardLockKey = [];
}
