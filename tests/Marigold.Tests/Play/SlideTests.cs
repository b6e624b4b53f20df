/*
 * Drops characters on an elephant slide and checks the whole ride: they are locked and sit on the
 * way down, then are released at the left end or taken by a pool placed there. Other tests cover
 * what is drawn in front, and guests whom the slide refuses. The constructor furnishes a new slide
 * for each case, and Put starts most rides by dragging a character from the floor to Top.
 */
using System.Numerics;
using Marigold.Driver;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>The elephant slide, alone and with a pool at its end.</summary>
public class SlideTests
{
    private static readonly Vector3 Top = new(1250, 160, 0);

    private readonly Player player = EmptyRoom.Open();
    private readonly Slide slide;

    public SlideTests()
    {
        slide = player.Furnish("ElephantSlide", 1200, -182).Get<Slide>()!;
        // Without this, chance could change how a character behaves, and the tests expect exact
        // states such as Idle.
        slide.happyChance = 0;
    }

    [Theory]
    [InlineData("Rosa")]
    [InlineData("Bo")]
    [InlineData("OrangeTabbyCat")]
    public void Characters_slide_down_to_the_end(string name)
    {
        var character = Put(name);
        player.Wait(0.6);
        Assert.Equal((DraggableMode.Lock, ObjectState.Sit), (character.DraggableMode, character.State));
        Assert.Contains("slide", player.PlayedSounds);

        player.Finger.Drag(name, new Vector3(1400, -200, 0)); // can't be caught on the way
        player.Wait(1.5);
        Assert.Equal((DraggableMode.Normal, ObjectState.Idle), (character.DraggableMode, character.State));
        // The slide is at 1200, so the ride ends 380 to 450 to the left of it.
        Assert.InRange(character.Position.X, 750, 820);
    }

    [Fact]
    public void Two_characters_can_slide_into_the_pool_one_after_the_other()
    {
        player.Furnish("SwimmingPool", 650, -310);
        var rosa = Put("Rosa");
        // The duck follows without a wait, so both are on their way at the same time and must
        // still end more than 80 apart.
        var duck = Put("Duck_01");
        player.Wait(3);
        Assert.Equal((ObjectState.Swim, ObjectState.Swim), (rosa.State, duck.State));
        Assert.True(MathF.Abs(rosa.Position.X - duck.Position.X) > 80, "the two overlap");
        Assert.Contains("splash", player.PlayedSounds);
    }

    [Fact]
    public void A_character_dropped_on_the_trunk_also_climbs_up_and_slides()
    {
        var bo = player.Put<Human>("Bo", 1500, -300);
        player.Finger.Drag("Bo", slide.tweenPath[3].Position + new Vector3(20, 40, 0));
        player.Wait(0.5);
        Assert.Equal(ObjectState.Sit, bo.State);
    }

    [Fact]
    public void The_slide_hides_no_character_on_the_way_down()
    {
        var rosa = Put("Rosa");
        float farthest = float.NegativeInfinity;
        // A smaller Z is nearer to the viewer. The largest Z of the ride is what counts, so it is
        // sampled in each frame until she is unlocked.
        while (rosa.DraggableMode == DraggableMode.Lock)
        {
            farthest = MathF.Max(farthest, rosa.Position.Z);
            player.Frames(1);
        }
        Assert.True(farthest <= slide.Position.Z, "she is behind the slide");
    }

    [Fact]
    public void The_pool_does_not_hide_a_character_who_arrives()
    {
        var pool = player.Furnish("SwimmingPool", 650, -310);
        var rosa = Put("Rosa");
        player.Until(() => rosa.DraggableMode == DraggableMode.Normal);
        Assert.True(rosa.Position.Z < pool.Position.Z, "the pool is in front of her");
    }

    [Fact]
    public void A_taken_chair_in_front_does_not_stop_the_slide()
    {
        // The occupied chair is close to where Rosa is dropped, so its refusal could interfere
        // with the slide.
        var chair = player.Furnish("Chair", 1260, -240).GetInChildren<SitSpot>()!;
        chair.AddChild(player.Put<Human>("Felix", 1500, -290), playAnimate: false);
        var rosa = player.Put<Human>("Rosa", 700, -300);
        player.Finger.Drag("Rosa", new Vector3(1260, 0, 0));
        player.Wait(3);
        Assert.Equal(ObjectState.Idle, rosa.State);
    }

    [Theory]
    [InlineData("Apple")]
    [InlineData("LampFairy_01")]
    [InlineData("Rosa")]
    [InlineData("OrangeTabbyCat")]
    public void Refused_guests_land_beside_the_slide(string name)
    {
        (slide.allowHuman, slide.animalFilter.allowAnimalMode) = (false, AllowMode.CustomType);
        var character = Put(name);
        player.Wait(1.5);
        Assert.Equal((DraggableMode.Normal, ObjectState.Idle), (character.DraggableMode, character.State));
        Assert.DoesNotContain("slide", player.PlayedSounds);
        // What levitates doesn't fall, so the landing sound and the place of the feet are checked
        // only for the others.
        Assert.True(character.Levitate || player.PlayedSounds.Exists(sound => sound.StartsWith("drop-")));
        Assert.True(character.Levitate || !slide.extentCollider.Contains(new(character.Position.X, character.GetBasePosition().Y)));
    }

    /// <summary>
    /// Returns right after the release, while the ride is still going on. Callers have to let time
    /// pass before they look at the result.
    /// </summary>
    private DraggableObject Put(string name)
    {
        var character = player.Put<DraggableObject>(name, 1500, -300);
        player.Finger.Drag(name, Top);
        return character;
    }
}
