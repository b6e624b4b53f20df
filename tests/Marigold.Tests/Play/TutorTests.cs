/*
 * Checks that the tutor fawn reports finished lessons and is spared the troubles of other animals.
 * The constructor hooks four events, which append a word to one shared list, so the list shows
 * both which events came and in what order. The tests drive the fawn through Ailments, Care and
 * Mind and let time pass with Wait.
 */
using Marigold.Driver;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>The fawn with which the player learns to care for animals.</summary>
public class TutorTests
{
    private readonly Player player = EmptyRoom.Open();
    private readonly Animal_Tutor fawn;
    private readonly List<string> lessons = [];

    public TutorTests()
    {
        fawn = player.Put<Animal_Tutor>("TutorFawn", 1000, -300);
        fawn.tutorEvents.OnHealComplete.Add(_ => lessons.Add("healed"));
        fawn.tutorEvents.OnEatWhileWanted.Add(_ => lessons.Add("fed"));
        fawn.tutorEvents.OnBrushCompleteWhileWanted.Add(_ => lessons.Add("brushed"));
        fawn.tutorEvents.OnNightWhileWanted.Add(_ => lessons.Add("slept"));
    }

    [Fact]
    public void Each_lesson_raises_its_own_event()
    {
        fawn.Ailments.Set(CharacterStatus.Sick);
        fawn.Ailments.Heal();
        player.Wait(1.1);

        // The fawn doesn't want food yet, so this meal must add nothing: the final list has a
        // single "fed".
        Feed();
        fawn.Mind.SetWant(Want.Food, force: true);
        Feed();

        fawn.Mind.SetWant(Want.Brush, force: true);
        // Checked before strokes one, two and three, so "brushed" may come with the third at the
        // earliest.
        for (int stroke = 0; stroke < 3; stroke++)
        {
            Assert.DoesNotContain("brushed", lessons);
            fawn.Care.Brush();
            player.Wait(0.2);
        }

        fawn.Mind.SetWant(Want.Night, force: true);
        GameManager.SwitchTimeCycle(DayNightCycle.Night, true);
        player.Wait(2.1);
        Assert.Equal(["healed", "fed", "brushed", "slept"], lessons);
    }

    [Fact]
    public void The_fawn_keeps_its_wish_and_has_no_others()
    {
        // Long enough for a wish to come up by itself.
        player.Wait(200);
        Assert.Equal(Want.None, fawn.Mind.CurrentWant);
        fawn.Mind.SetWant(Want.Food, force: true);
        player.Wait(100);
        Assert.Equal(Want.Food, fawn.Mind.CurrentWant);
    }

    [Fact]
    public void Harmful_food_does_not_affect_the_fawn()
    {
        fawn.Care.Eat(player.Put<Item_Food>("Ice", 700, -300));
        player.Wait(3);
        Assert.True(fawn.Ailments.IsWell);
    }

    private void Feed()
    {
        fawn.Care.Eat(player.Put<Item_Food>("Apple", 700, -300));
        player.Wait(2.1);
    }
}
