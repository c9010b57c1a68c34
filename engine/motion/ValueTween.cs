namespace Marrowick.Engine;

/// <summary>Tween of any value that can be mixed from its start and its end.</summary>
sealed class ValueTween<T>(float seconds, Func<T> get, Action<T> set, T to, Func<T, T, float, T> mix) : Tween(seconds)
{
    T m_From = default!;

    private protected override void Begin() => m_From = get();

    private protected override void Show(int turn, float part) => set(mix(m_From, to, Eased(part)));
}
