/*
 * Pairs a mode name, "NOMOD" unless set, with its DataCardLockKey entries.
 */
namespace Marrowick;

public sealed class StepFormMode
{
    public string NameFormMode = "NOMOD";
    public List<DataCardLockKey> ListDataCardLockKey = [];
}
