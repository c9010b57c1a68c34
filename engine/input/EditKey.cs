/*
 * Names the editing commands that EditKeyOf picks and ITyping.Edit receives.
 */
namespace Marrowick.Engine;

public enum EditKey { Left, Right, Home, End, Backspace, Delete, Enter, SelectAll, Copy, Cut }
