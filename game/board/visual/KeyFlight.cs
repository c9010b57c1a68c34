namespace Marrowick;

/// <summary>A key on its way from its card to a lock. The counts of the lock have changed already.</summary>
public static class KeyFlight
{
    /// <summary>The action runs when the lock has swallowed the key and, if that opened it, is gone from its card.</summary>
    public static void Run(CardControler key, CardControler locked, Action done) => done();
}
