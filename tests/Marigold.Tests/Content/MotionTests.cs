/*
 * Checks motion content in two ways: the game's own motions must load without problems and refer
 * only to pictures and body parts that exist, and small broken ones must give exactly the expected
 * messages. Each test makes its own reader, asks it for motions by name and then looks at the
 * problems it has collected. Looking a motion up is what finds its mistakes, so the lookup has to
 * come before the problems are compared.
 */
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Tests;

public class MotionTests
{
    private static readonly string[] ForPeople = ["Adult", "Child", "Baby", "Hair", "Face"];

    [Fact]
    public void All_motions_name_only_existing_pictures_and_parts()
    {
        var reader = GameContent.NewReader(new ContentFolder(GameContent.Folder));
        // ToDictionary looks up each motion at once, so the list of problems is filled before the
        // next line checks that it is empty.
        var motions = reader.Motions.Names.ToDictionary(name => name, name => reader.Motions.Find(name)!);
        Assert.Equal("", reader.Problems.ToString());

        var drawn = GameContent.Pictures.Collections.SelectMany(GameContent.Pictures.In).Select(picture => picture.Name).ToHashSet();
        var person = GameTemplates.All.Find("Adult")!;
        foreach (var (name, motion) in motions)
        {
            // A leading underscore marks the end of a name: "_Left" passes if some picture ends in
            // "_Left". Other names must match a picture exactly.
            Assert.All(motion.PictureNames, picture => Assert.Contains(drawn, known => picture[0] == '_' ? known.EndsWith(picture) : known == picture));
            if (ForPeople.Contains(name))
            {
                // "self" and patterns with a * name no single part, so they aren't looked up. The
                // rest is searched in the Adult template only, also for the motions of children,
                // babies, hair and faces.
                Assert.All(motion.PartNames.Where(part => part != "self" && !part.Contains('*')), part => Assert.NotNull(person.Find(part)));
            }
        }
    }

    [Fact]
    public void Errors_name_their_file_and_line()
    {
        var reader = SmallContent.Read(new()
        {
            ["motion/Broken.yaml"] = """
                use: Nobody
                idle: {when: isIdle}
                wave:
                  then: idel
                  arm: {trun: 3}
                  leg: -3..3
                  eye: {color: Sky.blue}
                  0.3: {ease: bouncy, arm: 1..2 every 3}
                sleep: {when: tired >= 3}
                """,
        });

        // The result doesn't matter here; the call is made for the problems that it adds to the
        // reader.
        reader.Motions.Find("Broken");

        Assert.Equal(
        [
            "content/motion/Broken.yaml(1): there is no motion \"Nobody\" to build on.",
            "content/motion/Broken.yaml(2): \"idle\" is the first state and therefore the default: it can't have a \"when\".",
            "content/motion/Broken.yaml(4): there is no state \"idel\" here. Did you mean \"idle\"?",
            "content/motion/Broken.yaml(5): there is no property \"trun\". Did you mean \"turn\"?",
            "content/motion/Broken.yaml(6): \"-3..3\" must be like \"3\", \"-3..3 every 4\" or \"3 for 1 every 8\".",
            "content/motion/Broken.yaml(7): \"Sky.blue\" isn't a colour.",
            "content/motion/Broken.yaml(8): \"bouncy\" isn't an ease; choose from soft, linear, gentle, fall, spring.",
            "content/motion/Broken.yaml(8): a key pose can only contain plain numbers; swinging values belong outside of it.",
            "content/motion/Broken.yaml(9): \"tired >= 3\" isn't a condition; write \"isHappy\", \"not isHappy\", \"speed > 2\" or \"speed < 2\".",
        ], reader.Problems.Lines());
    }

    [Fact]
    public void Circular_references_are_reported_with_their_lines()
    {
        var reader = SmallContent.Read(new()
        {
            ["motion/Hen.yaml"] = "use: Egg",
            ["motion/Egg.yaml"] = """
                use: Hen
                idle: {}
                walk: {like: run}
                run: {like: walk}
                """,
        });

        // Only Egg is asked for. Hen is read because Egg builds on it, and the circle closes
        // there, which is why that message names Hen.yaml.
        reader.Motions.Find("Egg");

        Assert.Equal(
        [
            "content/motion/Egg.yaml(3): \"run\" is like itself.",
            "content/motion/Egg.yaml(4): \"walk\" is like itself.",
            "content/motion/Hen.yaml(1): \"Egg\" builds on itself.",
        ], reader.Problems.Lines());
    }
}
