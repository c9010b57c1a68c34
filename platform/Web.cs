/*
 * Fetches text over HTTPS behind an interface with two implementations: one shares an HttpClient
 * among its calls, the other answers as if there were no network. Refusals and timeouts both reach
 * the caller as an HttpRequestException out of the awaited task.
 */
namespace Marrowick.Platform;

/// <summary>Reads from web servers. Fails with an <see cref="HttpRequestException"/>, also when the server refuses or takes too long.</summary>
public interface IWeb
{
    Task<WebAnswer> Get(string address, float seconds, params (string Name, string Value)[] headers);
}

/// <param name="Date">Time of the answer by the server's own clock, or "" if it didn't say.</param>
public sealed record WebAnswer(string Text, string Date);

public sealed class HttpWeb : IWeb
{
    /// <summary>
    /// Has no timeout of its own, because each call sets its limit through a token.
    /// </summary>
    static readonly HttpClient s_Client = new() { Timeout = Timeout.InfiniteTimeSpan };

    public async Task<WebAnswer> Get(string address, float seconds, params (string Name, string Value)[] headers)
    {
        if (!address.StartsWith("https://", StringComparison.OrdinalIgnoreCase)) throw new HttpRequestException($"{address} must begin with https://");
        using var request = new HttpRequestMessage(HttpMethod.Get, address);
        foreach (var (name, value) in headers) request.Headers.TryAddWithoutValidation(name, value);
        // One limit covers the whole exchange, since SendAsync reads the body too: headers that
        // take 3 of 5 seconds leave 2 for the text.
        using var limit = new CancellationTokenSource(TimeSpan.FromSeconds(seconds));
        try
        {
            using var answer = (await s_Client.SendAsync(request, limit.Token)).EnsureSuccessStatusCode();
            var text = await answer.Content.ReadAsStringAsync(limit.Token);
            return new WebAnswer(text, answer.Headers.TryGetValues("Date", out var dates) ? dates.First() : "");
        }
        catch (OperationCanceledException fault)
        {
            throw new HttpRequestException($"no answer within {seconds} seconds", fault);
        }
    }
}

public sealed class NoWeb : IWeb
{
    /// <summary>
    /// Returns a failed task in place of throwing, so the fault appears on await, as it does with
    /// HttpWeb.
    /// </summary>
    public Task<WebAnswer> Get(string address, float seconds, params (string Name, string Value)[] headers) =>
        Task.FromException<WebAnswer>(new HttpRequestException("no network"));
}
