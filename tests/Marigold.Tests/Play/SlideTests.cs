using System.Numerics;
using Marigold.Driver;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>Down the elephant's trunk, in an empty room and into the pool.</summary>
public class SlideTests
{
    private static readonly Vector3 Top = new(1250, 160, 0);

    private readonly Player player = EmptyRoom.Open();
    private readonly Slide slide;

    public SlideTests()
    {
        slide = player.Furnish("ElephantSlide", 1200, -182).Get<Slide>()!;
        slide.happyChance = 0;
    }

    [Theory]
    [InlineData("Rosa")]
    [InlineData("Bo")]
    [InlineData("OrangeTabbyCat")]
    public void Whoever_is_put_on_it_whizzes_down(string name)
    {
        var who = Put(name);
        player.Wait(0.6);
        Assert.Equal((DraggableMode.Lock, ObjectState.Sit), (who.DraggableMode, who.State));
        Assert.Contains("slide", player.Heard);

        player.Finger.Drag(name, new Vector3(1400, -200, 0)); // nobody is caught on the way
        player.Wait(1.5);
        Assert.Equal((DraggableMode.Normal, ObjectState.Idle), (who.DraggableMode, who.State));
        Assert.InRange(who.Position.X, 750, 820);
    }

    [Fact]
    public void It_ends_in_the_pool_and_one_can_follow_the_other()
    {
        player.Furnish("SwimmingPool", 650, -310);
        var rosa = Put("Rosa");
        var duck = Put("Duck_01");
        player.Wait(3);
        Assert.Equal((ObjectState.Swim, ObjectState.Swim), (rosa.State, duck.State));
        Assert.True(MathF.Abs(rosa.Position.X - duck.Position.X) > 80, "the second one doesn't stay on the first");
        Assert.Contains("splash", player.Heard);
    }

    [Theory]
    [InlineData("Apple")]
    [InlineData("LampFairy_01")]
    [InlineData("Rosa")]
    [InlineData("OrangeTabbyCat")]
    public void Whom_it_refuses_is_put_down_before_it(string name)
    {
        (slide.allowHuman, slide.allowAnimalMode) = (false, AllowMode.CustomType);
        var who = Put(name);
        player.Wait(1.5);
        Assert.Equal((DraggableMode.Normal, ObjectState.Idle), (who.DraggableMode, who.State));
        Assert.DoesNotContain("slide", player.Heard);
        Assert.True(who.Levitate || player.Heard.Exists(sound => sound.StartsWith("drop-")));
        Assert.True(who.Levitate || !slide.extentCollider.Contains(new(who.Position.X, who.GetBasePosition().Y)));
    }

    private DraggableObject Put(string name)
    {
        var who = player.Put<DraggableObject>(name, 1500, -300);
        player.Finger.Drag(name, Top);
        return who;
    }
}
