/*
 * Parses the text of recipes into effects made of layers. Read goes through the lines: "[group]"
 * sets defaults for the sounds below it, a line without indentation starts a sound and also holds
 * its first layer, and an indented line adds a layer to the latest sound. ReadLayer splits a layer
 * into instrument, pitches and settings, and ReadSettings sorts the settings by name into those of
 * the layer and those of the sound.
 */
using Marigold.Engine.Synth;

namespace Marigold.Engine.Score;

/// <summary>Reads the recipes of short sounds and loops.</summary>
public static class Recipes
{
    private static readonly HashSet<string> LayerSettings =
        ["for", "vol", "at", "every", "times", "over", "swell", "shape", "bright", "width", "say", "throat", "breath", "growl", "tremble"];

    private static readonly HashSet<string> SoundSettings = ["loud", "room", "vary", "loop"];

    /// <summary>Reads all recipes in a text. If a line is invalid, the exception names it.</summary>
    public static List<Effect> Read(string text)
    {
        var effects = new List<Effect>();
        var shared = new Settings();
        string group = "";
        LineReader.Read(text, (line, words) =>
        {
            if (words[0].StartsWith('['))
            {
                group = words[0].Trim('[', ']');
                shared = new Settings();
                ReadSettings(words.AsSpan(1), shared, shared);
                return;
            }
            if (!char.IsWhiteSpace(line[0]))
            {
                // A copy, because a layer can change the settings of its sound, and that mustn't
                // reach the group's later sounds.
                effects.Add(new Effect(words[0], group, new Settings(shared)));
                words = words[1..];
            }
            if (effects.Count == 0)
            {
                throw new FormatException("a layer comes before the first name");
            }
            effects[^1].Add(ReadLayer(words, effects[^1].Settings));
        });
        return effects;
    }

    private static Layer ReadLayer(string[] words, Settings ofSound)
    {
        // The pitches end where the first setting begins, at a lower-case letter: "harp C5 E5 vol
        // -3" has two pitches, and its settings start at index 3.
        string[] pitches = [.. words.Skip(1).TakeWhile(word => !char.IsAsciiLetterLower(word[0]))];
        if (pitches.Length == 0)
        {
            throw new FormatException("a pitch is missing");
        }
        // Layer parses the pitches only when it plays, too late for an error to name the line.
        Array.ForEach(pitches, Settings.Check);
        var settings = new Settings();
        ReadSettings(words.AsSpan(pitches.Length + 1), settings, ofSound);
        return new Layer(Orchestra.Find(words[0]), pitches, settings);
    }

    private static void ReadSettings(ReadOnlySpan<string> words, Settings ofLayer, Settings ofSound)
    {
        for (int i = 0; i < words.Length; i += 2)
        {
            if (i + 1 == words.Length)
            {
                throw new FormatException($"'{words[i]}' has no value");
            }
            if (SoundSettings.Contains(words[i]))
            {
                ofSound.SetNumber(words[i], words[i + 1]);
            }
            else if (words[i] == "say")
            {
                ofLayer.SetWord("say", Mouth.Check(words[i + 1]));
            }
            else if (LayerSettings.Contains(words[i]))
            {
                ofLayer.Set(words[i], words[i + 1]);
            }
            else
            {
                throw new FormatException($"there is no setting '{words[i]}'");
            }
        }
    }
}
