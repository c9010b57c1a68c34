/*
 * Kinds of card place: a Lock opens once all Keys of its colour are reached.
 */
namespace Marrowick;

public enum TypeMode { Normal = 0, Lock = 1, Key = 2 }
