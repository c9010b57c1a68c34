namespace Marrowick;

/// <summary>Prizes for levels won in a row.</summary>
public class CardStreakManager : Singleton<CardStreakManager>
{
    public void Initialized() { }
}
