namespace Marrowick;

public enum HapticType
{
    None, Sort, Light, Medium, Heavy, Success, Failed, Select, Soft, Warning, GameOver, Emphasis_Light, Emphasis_Medium, Emphasis_Heavy,
}
