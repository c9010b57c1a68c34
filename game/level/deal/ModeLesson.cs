namespace Marrowick;

/// <summary>What a level teaches with its own tutorial.</summary>
public enum ModeLesson { None, Order, Ice, KeyLock }
