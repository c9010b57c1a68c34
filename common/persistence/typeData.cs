namespace Marrowick;

/// <summary>What kind of value a stored key holds. The numbers are stored.</summary>
public enum typeData
{
    Int,
    Float,
    String,
    Bool,
    Long,
}
