namespace Marrowick;

/// <summary>Plain signs for buttons.</summary>
public enum Glyph { Plus, Cross, Check, Play, Gear, Undo, Back, Next, Info, Again }
