/*
 * Repeats a swell and wiggle on the owner from a coroutine that lives while the part is enabled.
 */
using System.Collections;

namespace Marrowick;

/// <summary>Makes its node ask for attention: every few seconds it swells and wiggles.</summary>
public sealed class NoticeIcon : Part
{
    const float c_Step = .25f;
    const float c_Rest = 4.25f;

    Routine? m_Cycle;

    protected override void OnEnabled() => m_Cycle = Owner.Run(Cycle());

    protected override void OnDisabled()
    {
        // Stopped first, so that no new sequence starts; the resets then clear whatever pose the
        // killed tweens left.
        m_Cycle?.Stop();
        Owner.KillTweens();
        Owner.Zoom = 1;
        Owner.Rotation = 0;
    }

    IEnumerator Cycle()
    {
        yield return null;
        while (true)
        {
            new Sequence()
                .Append(Owner.ScaleTo(1.2f, c_Step))
                .Append(Owner.PunchTurn(15, c_Step * 4, 8))
                .Append(Owner.ScaleTo(1, .1f))
                .On(Owner);
            // Counts from the sequence's start: 1.35 seconds of motion leave 2.9 of stillness.
            yield return c_Rest;
        }
    }
}
