namespace Marrowick;

/// <summary>How rare a card is. The numbers are saved and compared.</summary>
public enum CollectionCardRarity
{
    Star1 = 1,
    Star2,
    Star3,
    Star4,
    Star5,
    Golden,
}
