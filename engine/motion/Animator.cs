namespace Marrowick.Engine;

/// <summary>Named motions of one node, each built anew when it plays. One plays at a time; others can wait behind it.</summary>
public sealed class Animator : Part
{
    readonly Dictionary<string, Func<Tween>> m_Clips = [];
    readonly Queue<string> m_Next = new();
    Tween? m_Playing;

    /// <summary>What plays, or played last.</summary>
    public string? State { get; private set; }

    public Animator Add(string name, Func<Tween> clip)
    {
        m_Clips[name] = clip;
        return this;
    }

    public bool Has(string name) => m_Clips.ContainsKey(name);

    /// <summary>From its start, at once; an unknown name changes nothing.</summary>
    public Tween? Play(string name)
    {
        m_Next.Clear();
        return Begin(name);
    }

    /// <summary>After what plays now; an endless motion gives way at once.</summary>
    public void Queue(string name)
    {
        if (m_Playing is not { Alive: true } || float.IsInfinity(m_Playing.Length)) Begin(name);
        else m_Next.Enqueue(name);
    }

    public void Stop()
    {
        m_Next.Clear();
        m_Playing?.Kill();
    }

    Tween? Begin(string name)
    {
        if (!m_Clips.TryGetValue(name, out var clip)) return null;
        m_Playing?.Kill();
        State = name;
        var playing = m_Playing = clip();
        playing.On(Owner).OnDone(() =>
        {
            if (m_Playing == playing && m_Next.TryDequeue(out var next)) Begin(next);
        });
        return playing;
    }

    protected internal override void OnDestroyed() => Stop();
}
