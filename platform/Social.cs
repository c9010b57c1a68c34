/*
 * Logs purchases and events instead of sending them; neither method checks IsReady, so both log
 * even before Start is answered.
 */
namespace Marrowick.Platform;

/// <summary>The social network that wants to know of purchases.</summary>
public interface ISocial
{
    bool IsReady { get; }

    void Start(Action done);

    void LogPurchase(double amount, string currency, string contentType);

    void Log(string name, float sum, string contentType);
}

public sealed class LocalSocial(Services services) : ISocial
{
    public bool IsReady { get; private set; }

    /// <summary>
    /// Calls done without a network too, with IsReady false; under Trouble.Silent the call never
    /// comes.
    /// </summary>
    public void Start(Action done) => services.Answer(isOnline =>
    {
        IsReady = isOnline;
        done();
    });

    public void LogPurchase(double amount, string currency, string contentType) =>
        Engine.Log.Info(FormattableString.Invariant($"[social] purchase {amount} {currency}, {contentType}"));

    /// <summary>
    /// Engine.Log is spelled out because plain Log means this method here.
    /// </summary>
    public void Log(string name, float sum, string contentType) =>
        Engine.Log.Info(FormattableString.Invariant($"[social] {name} {sum}, {contentType}"));
}
