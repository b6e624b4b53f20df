using System.Numerics;

namespace Marigold.Engine;

/// <summary>A letter or an icon with its position in a text.</summary>
/// <param name="Letter">The letter, or 0 for an icon.</param>
/// <param name="Icon">The index of the icon, or -1 for a letter.</param>
/// <param name="At">The left end of its baseline.</param>
/// <param name="Scale">Its size; 1 stands for a line height of 100 units.</param>
/// <param name="Color">The colour set by a tag, if any.</param>
public readonly record struct Glyph(char Letter, int Icon, Vector2 At, float Scale, Color? Color);
