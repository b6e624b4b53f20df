using System.Numerics;

namespace Marigold.Engine;

/// <summary>A letter or an icon of a text in its place.</summary>
/// <param name="Letter">The letter, or 0 for an icon.</param>
/// <param name="Icon">The number of an icon within the line, or -1 for a letter.</param>
/// <param name="At">The left end of its baseline.</param>
/// <param name="Scale">Its size; 1 is a line of 100 units.</param>
/// <param name="Color">Its own colour, if the text gives it one.</param>
public readonly record struct Glyph(char Letter, int Icon, Vector2 At, float Scale, Color? Color);
