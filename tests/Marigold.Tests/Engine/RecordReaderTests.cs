/*
 * Checks how YAML text becomes typed objects, and which messages faulty text produces. NewReader
 * builds a reader over a small content set with a palette, a text converter for dishes and two
 * name tables. The tests then read a Cook, whose members cover the supported kinds of value, or a
 * table of cooks. Errors in the text don't throw but gather in Problems, so a test of valid text
 * must check that it is empty.
 */
using System.Numerics;
using Marigold.Engine;

namespace Marigold.Tests;

public class RecordReaderTests
{
    public enum Meal { Breakfast, Lunch, Supper }

    public enum Fruit { None, Apple, Pear, Melon }

    [Flags]
    public enum Days { None, Monday = 1, Tuesday = 2, Sunday = 64 }

    public sealed class Picture
    {
        /// <summary>
        /// A plain text in place of a map goes into this member: "picture: kitchen/Pan" sets the
        /// name and leaves the colour alone.
        /// </summary>
        [Main] public string name = "blank";
        public Color color = Color.White;
    }

    public sealed class Dish
    {
        public Dish() { }
        /// <summary>
        /// The reader makes dishes through the converter in NewReader, which calls this
        /// constructor.
        /// </summary>
        public Dish(string path) => Path = path;
        public string Path { get; } = "";
    }

    /// <summary>
    /// The initial values matter: a member that the text doesn't mention keeps its own, and only
    /// the required ones must appear.
    /// </summary>
    public sealed class Cook
    {
        [Required] public string name = null!;
        [Required] public List<string> tools = [];
        public int Age { get; init; } = 30;
        public bool kind;
        public float speed = 1;
        public Vector2 size;
        public Vector3 place;
        public Color color;
        public Color trim;
        public Meal meal;
        public Days days;
        public Picture picture = new();
        public (int Min, int Max) wage = (1, 1);
        public List<Dish> dishes = [];
        public string[] words = [];
        /// <summary>
        /// The index in the list is the value of the enum, so "Lunch: 50" replaces entry 1 and
        /// yields 25, 50, 10.
        /// </summary>
        [KeyedBy(typeof(Meal))] public List<float> chances = [25, 25, 10];
        /// <summary>
        /// Here the names come from the table registered as "Fruit" instead of a type.
        /// </summary>
        [KeyedBy("Fruit")] public List<Picture> fruits = [];
        [Id("Fruit")] public int favourite;
        [Id("Hat")] public int hat;
        public Dictionary<string, int> marks = [];
    }

    [Fact]
    public void Every_kind_of_value_can_be_read()
    {
        var reader = NewReader("""
            hat: Tall          # which hats there are depends on the age below
            name: Rosa
            tools: [pan, spoon]
            age: 41
            kind: yes
            speed: 1.5
            size: [3, -4]
            place: [1, 2]
            color: "#FF000080"
            trim: Berry.shade
            meal: Supper
            days: [Monday, Sunday]
            picture: kitchen/Pan
            wage: [2, 5]
            dishes: [Soup, Cake]
            words: [so, no]
            chances: {Lunch: 50}
            fruits:
              each: {color: Berry}
              Pear: fruit/Pear
              Apple:
            favourite: Melon
            marks: {tidy: 1, quick: 3}
            """);

        var cook = reader.Read<Cook>("Cook");

        Assert.Equal("", reader.Problems.ToString());
        Assert.Equal(("Rosa", 41, true, 1.5f), (cook.name, cook.Age, cook.kind, cook.speed));
        Assert.Equal((new Vector2(3, -4), new Vector3(1, 2, 0)), (cook.size, cook.place));
        // The last two hex digits are the alpha: 80 is 128 of 255.
        Assert.Equal(new Color(1, 0, 0, 128 / 255f), cook.color);
        // The shade is the third tone of Berry in the palette. The bare name Berry, used for the
        // fruits below, gives the second.
        Assert.Equal(0xCE / 255f, cook.trim.R);
        Assert.Equal((Meal.Supper, Days.Monday | Days.Sunday), (cook.meal, cook.days));
        Assert.Equal(("kitchen/Pan", (2, 5)), (cook.picture.name, cook.wage));
        Assert.Equal(["Soup", "Cake"], cook.dishes.Select(dish => dish.Path));
        Assert.Equal(["so", "no"], cook.words);
        Assert.Equal([25, 50, 10], cook.chances);
        // The list reaches only to the highest name given, Pear with 2. Entry 0 isn't named and is
        // filled with a default, and Apple has no text of its own but is still valid.
        Assert.Equal(["blank", "blank", "fruit/Pear"], cook.fruits.Select(fruit => fruit.name));
        Assert.Equal(0xF0 / 255f, cook.fruits[2].color.R);
        // The hat comes first in the text, but its name can be resolved only once the age of 41 is
        // known, so it has to wait for the other members.
        Assert.Equal(((int)Fruit.Melon, 7, 3), (cook.favourite, cook.hat, cook.marks["quick"]));
    }

    [Fact]
    public void Errors_name_their_line_and_suggest_a_correction()
    {
        var reader = NewReader("""
            nmae: Rosa
            age: old
            kind: true
            speed:
            speed: 2
            size: [3]
            color: #FF9C94
            trim: Bery.shade
            meal: Super
            picture: {nam: Pan, color: ""}
            dishes: [Soop]
            fruits: {Aple: fruit/Apple}
            words: so
            hat: &small Small
            place: [1,	2]
            marks: {a: }
            favourite: [Pear]
            chances: 7
            wage: 5
            """);

        // One call must collect all of these problems, so the reader has to go on after each one,
        // even after a tab or an anchor.
        reader.Read<Cook>("Cook");

        // The list is in line order. A misspelt key doesn't count as the member it resembles, so
        // "nmae" also leaves "name" missing, and missing members are reported at the first line of
        // the record.
        Assert.Equal(
        [
            "content/Cook.yaml(1): Cook has no \"nmae\". Did you mean \"name\"?",
            "content/Cook.yaml(1): Cook lacks \"name\".",
            "content/Cook.yaml(1): Cook lacks \"tools\".",
            "content/Cook.yaml(2): \"age\" must be a whole number, not \"old\".",
            "content/Cook.yaml(3): \"kind\" must be yes or no, not \"true\".",
            "content/Cook.yaml(4): \"speed\" is empty.",
            "content/Cook.yaml(5): \"speed\" appears twice in this map.",
            "content/Cook.yaml(6): \"size\" must be [x, y] or one number for both.",
            "content/Cook.yaml(7): a colour with # needs quotes; otherwise it is a comment.",
            "content/Cook.yaml(8): \"Bery.shade\" isn't a colour. Did you mean \"Berry.shade\"?",
            "content/Cook.yaml(9): \"Super\" isn't known in \"meal\". Did you mean \"Supper\"?",
            "content/Cook.yaml(10): \"\" isn't a colour.",
            "content/Cook.yaml(10): Picture has no \"nam\". Did you mean \"name\"?",
            "content/Cook.yaml(11): there is no Dish \"Soop\". Did you mean \"Soup\"?",
            "content/Cook.yaml(12): \"Aple\" isn't known in \"fruits\". Did you mean \"Apple\"?",
            "content/Cook.yaml(13): \"words\" must be a list, not \"so\".",
            "content/Cook.yaml(14): anchors and aliases (& and *) aren't supported; use a template instead.",
            "content/Cook.yaml(15): tabs aren't allowed; use spaces.",
            "content/Cook.yaml(16): \"a\" is empty.",
            "content/Cook.yaml(17): \"favourite\" must be a name, not a list.",
            "content/Cook.yaml(18): \"chances\" must be a list or a map of names, not \"7\".",
            "content/Cook.yaml(19): \"wage\" must be a list of 2 values, not \"5\".",
        ], reader.Problems.Lines());
    }

    [Fact]
    public void A_colour_in_a_comment_hides_no_syntax_error()
    {
        var reader = NewReader("""
            # Rosa's hat: #FF9C94
            name: "Rosa
            """);

        reader.Read<Cook>("Cook");

        Assert.Contains("content/Cook.yaml(2): this can't be read", reader.Problems.ToString());
    }

    [Fact]
    public void A_table_applies_its_shared_values_to_each_entry()
    {
        var reader = NewReader("""
            each: {speed: 3, tools: [pan], picture: {color: Berry}}
            Rosa: {name: Rosa}
            Max: {name: Max, speed: 4, picture: Hat}
            """);

        // The shared tools also satisfy the required member, which neither entry has itself.
        var cooks = reader.ReadTable<Cook>(reader.Content.Find("Cook")!);

        Assert.Equal("", reader.Problems.ToString());
        Assert.Equal(["Rosa", "Max"], cooks.Keys);
        Assert.Equal([3, 4], cooks.Values.Select(cook => cook.speed));
        // Max gives only a name for the picture, so the shared colour must be merged into it, not
        // replaced.
        Assert.Equal(cooks["Rosa"].picture.color, cooks["Max"].picture.color);
        // Shared values are applied to separate objects, so changing one cook's picture can't
        // affect the other's.
        Assert.NotSame(cooks["Rosa"].picture, cooks["Max"].picture);
    }

    private static RecordReader NewReader(string text)
    {
        var reader = SmallContent.Read(new()
        {
            ["Cook.yaml"] = text,
            ["art/palette.json"] = """{"_": "tones", "Berry": ["#FF9C94", "#F0655F", "#CE4459", "#982D4C"]}""",
        });
        string[] dishes = ["Soup", "Cake"];
        // Null means that the text names no dish. The second function lists the valid names, from
        // which the error message can suggest "Soup" for "Soop".
        reader.AddText(path => dishes.Contains(path) ? new Dish(path) : null, () => dishes);
        reader.Names.Add("Fruit", NameTable.Of(typeof(Fruit)));
        // This table depends on the cook being read: above the age of 40 only "Tall" exists,
        // otherwise only "Small". The age must therefore be set before the lookup.
        reader.Names.Add("Hat", (_, owner) => new([new(((Cook)owner).Age > 40 ? "Tall" : "Small", 7)]));
        return reader;
    }
}
