/*
 * Ranks levels by difficulty in three grades, numbered upwards from 0.
 */
namespace Marrowick;

public enum TypeLevel { Normal = 0, Hard = 1, SupperHard = 2 }
