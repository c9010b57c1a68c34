namespace Marrowick;

/// <summary>Kind of a card.</summary>
public enum StateCard
{
    None = 0,

    /// <summary>The title card of a topic: it opens a topic dock and says how many cards follow.</summary>
    Icon = 1,

    Nomarl = 2,
    Joker = 3,
}

public static class StateCardExtensions
{
    extension(StateCard kind)
    {
        /// <summary>True for cards that belong to a topic and must be collected. Others only lie among them.</summary>
        public bool HasTopic => kind is StateCard.Icon or StateCard.Nomarl;
    }
}
