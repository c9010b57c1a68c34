/*
 * Names the three ways to align something horizontally: left, centred, right.
 */
namespace Marrowick.Engine;

public enum Align { Left, Center, Right }
