namespace Marrowick;

/// <summary>Plays short effects on the board by their names. Thrown pieces are drawn here, too.</summary>
public partial class EffectControler : Singleton<EffectControler>
{
    static readonly Dictionary<string, ParticleLook> s_Effects = new()
    {
        ["EffectStart"] = BoardEffects.Glitter,
        ["EffectLand"] = BoardEffects.Dust,
        ["EffectInTopic"] = BoardEffects.SmallBurst,
        ["EffectCardTopic"] = Effects.Burst,
        ["LastCardComplete"] = Effects.Burst,
        ["EffectSeal"] = Effects.Burst,
        ["EffectPort"] = Effects.Puff,
        ["EffectFNDock"] = BoardEffects.SmallConfetti,
        ["EffectUnlockDock"] = Effects.Burst,
        ["EffectKeyRed"] = BoardEffects.KeySparks(KeyHue.Red),
        ["EffectKeyYellow"] = BoardEffects.KeySparks(KeyHue.Yellow),
        ["EffectKeyBlue"] = BoardEffects.KeySparks(KeyHue.Blue),
        ["EffectChains"] = BoardEffects.Links,
        ["Cloud"] = Effects.Puff,
    };

    readonly Dictionary<string, List<Particles>> m_Made = [];

    /// <summary>Plays the effect of this name at a place. Does nothing for an unknown name.</summary>
    public void RunEffect(string name, Vector2 worldPosition)
    {
        if (!World.Current.Watched || !s_Effects.TryGetValue(name, out var look)) return;
        if (!m_Made.TryGetValue(name, out var made)) m_Made[name] = made = [];
        var effect = made.Find(particles => !particles.Playing);
        if (effect == null) made.Add(effect = Add(new Particles(look) { Name = name }));
        effect.Play();
        effect.WorldPosition = worldPosition;
    }
}
