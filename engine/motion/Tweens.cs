/*
 * Advances the tweens by game time or real time. They add themselves when built, and leave the
 * list at the end of a step once they are dead or owned by a sequence.
 */
namespace Marrowick.Engine;

/// <summary>Runs all tweens of a world that don't belong to a sequence.</summary>
public sealed class Tweens(World world)
{
    readonly List<Tween> m_Running = [];

    internal void Add(Tween tween) => m_Running.Add(tween);

    internal void Step(float seconds, float realSeconds)
    {
        // Tweens built by callbacks in this loop wait for the next step.
        var count = m_Running.Count;
        for (var i = 0; i < count; i++)
        {
            var tween = m_Running[i];
            if (!tween.Alive || tween.Owner != null) continue;
            world.Idles = tween.IsIdle;
            try
            {
                tween.Advance(tween.IsReal ? realSeconds : seconds);
            }
            catch (Exception fault) when (world.OnFault != null)
            {
                // Killed before the report, so it can't fail again next step.
                tween.Kill();
                world.OnFault(fault);
            }
        }
        world.Idles = false;
        m_Running.RemoveAll(static tween => !tween.Alive || tween.Owner != null);
    }
}
