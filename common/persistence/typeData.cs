namespace Marrowick;

/// <summary>Kind of value that a saved key holds. Its number is part of saved games.</summary>
public enum typeData
{
    Int,
    Float,
    String,
    Bool,
    Long,
}
