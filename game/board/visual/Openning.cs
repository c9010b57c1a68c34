/*
 * Runs the given callbacks of the opening deal at once, inside the call; the methods without a
 * callback do nothing.
 */
namespace Marrowick;

/// <summary>The opening deal.</summary>
public class Openning : Singleton<Openning>
{
    public void CloseAllCard() { }
    public void ActiveTransition(Action? EventEnd) => EventEnd?.Invoke();
    public void OpenningEventLoadNewlevel() { }
    public void OpenningEvent(Action? Event) => Event?.Invoke();
    public void OpenningEventLevel1(Action? Event) => Event?.Invoke();
}
