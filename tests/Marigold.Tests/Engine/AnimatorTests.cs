/*
 * Runs an Animator on a small puppet whose motion is the Dancer text. Inputs go in through Do or
 * the setters, the player lets time pass, and the tests read the current state, the placement of
 * the hand or the pictures drawn. Because a motion leaves the objects' own values alone, its
 * effect is measured on a child or in the drawn vertices.
 */
using System.Numerics;
using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Tests;

public class AnimatorTests
{
    /// <summary>
    /// A state is entered when its condition holds or by Play. Where several conditions hold, the
    /// earlier state wins: hanging beats sitting. "for" limits the time and "then" names the
    /// successor; "like" borrows from another state, so beam lasts one second as smile does.
    /// </summary>
    private const string Dancer = """
        idle: {}
        hanging: {when: isTouching, arm: 90}
        landed: {after: hanging, when: not isSitting, for: 0.5, arm: 45}
        sitting: {when: isSitting, blend: 0, arm: {turn: 10, x: 5}}
        running: {when: [pace > 2, not isTired]}
        bow: {then: smile, 0.5: {arm: 30}}
        smile: {for: 1, mouthSprite: Mouth_002, arm: {mirror: yes}}
        grin: {like: smile}
        beam: {like: grin}
        fall: {then: stay, 0.5: {arm: -80}}
        layers:
          mood: {calm: {}, wink: {for: 0.4, mouthSprite: {shown: no, order: 3}}}
        """;

    private readonly Player player = new(new Stage());

    /// <summary>Inputs to the animator, separated by "|", and the state 0.3 seconds after each of them.</summary>
    public static TheoryData<string, string> Dances => new()
    {
        { "", "idle" },
        { "isTouching", "hanging" },
        { "isTouching|-isTouching", "hanging|landed" },
        { "isTouching|-isTouching|", "hanging|landed|idle" },
        { "isTouching|-isTouching,isSitting", "hanging|sitting" },
        { "isTouching,isSitting|-isTouching", "hanging|sitting" },
        { "pace=2|pace=2.1|isTired", "idle|running|idle" },
        { "!bow||||", "bow|smile|smile|smile|idle" },
        { "!beam|||", "beam|beam|beam|idle" },
        { "isSitting|!bow|isTouching", "sitting|bow|hanging" },
        { "isSitting,!smile,-isSitting", "idle" },
        { "-isTouching,!smile", "smile" },
        { "!fall||||", "fall|fall|fall|fall|fall" },
        { "isTouching|!nonsense|noSuch", "hanging|hanging|hanging" },
        { "!wink", "idle" },
    };

    [Theory, MemberData(nameof(Dances))]
    public void Parameters_and_Play_switch_states(string steps, string states)
    {
        // In "!bow||||" the states are read at 0.3, 0.6, 0.9, 1.2 and 1.5 seconds. The bow ends at
        // its last key, 0.5, and the smile one second later, which gives bow, three smiles and
        // idle.
        var animator = NewDancer().Get<Animator>()!;

        // Select is lazy: the steps run while string.Join reads them, and reading the sequence
        // twice would play them twice.
        var seen = steps.Split('|').Select(step =>
        {
            // An empty step has no inputs and only lets time pass.
            foreach (string input in step.Split(',', StringSplitOptions.RemoveEmptyEntries))
            {
                Do(animator, input);
            }
            player.Wait(0.3);
            return animator.CurrentState;
        });

        Assert.Equal(states, string.Join('|', seen));
    }

    [Fact]
    public void A_motion_adds_to_values_set_by_the_game_and_is_undone_afterwards()
    {
        var dancer = NewDancer();
        var animator = dancer.Get<Animator>()!;
        var arm = dancer.Find("arm")!;
        var hand = arm.Find("hand")!;
        var mouth = dancer.Find("mouthSprite")!.Get<Sprite>()!;
        Assert.Equal("Mouth_001", Shown());

        animator.SetBool("isSitting", true);
        player.Frames(2);
        // The hand has no offset or turn of its own, so it shows those of the arm: 100 + 5 and 10
        // degrees.
        Assert.Equal(10, hand.Turn, 0.01);
        Assert.Equal(105, hand.Position.X, 0.01);
        // The arm still reports the position set by the game, without the motion's 5.
        Assert.Equal(100, arm.Position.X);

        // A change by the game during a motion moves the base, and the 5 is added to it: 205.
        arm.LocalPosition = new(200, 0, 0);
        player.Frames(1);
        Assert.Equal(205, hand.Position.X, 0.01);

        animator.Play("smile");
        player.Frames(1);
        Assert.Equal("Mouth_002", Shown());
        // The motion covers this picture for now; it must appear once the smile is over.
        mouth.picture = Pictures.Find("face/Mouth_003");
        // Changing this input ends the smile early; its own second would not be over after the
        // wait below.
        animator.SetBool("isSitting", false);
        player.Wait(0.5);
        Assert.Equal("Mouth_003", Shown());
        Assert.Equal((200, 0, Vector2.One), (hand.Position.X, hand.Turn, hand.Scale));

        string? Shown() => Pictures.In("face").FirstOrDefault(picture => IsShown(picture))?.Name;
    }

    [Fact]
    public void A_hidden_animator_resets_unless_it_keeps_its_state()
    {
        foreach (bool keeps in new[] { false, true })
        {
            var dancer = NewDancer();
            var animator = dancer.Get<Animator>()!;
            animator.keepsStateWhenHidden = keeps;
            animator.SetBool("isSitting", true);
            player.Wait(0.3);

            dancer.SetActive(false);
            // Hiding resets both state and parameters unless they are kept.
            Assert.Equal(keeps ? "sitting" : "idle", animator.CurrentState);
            Assert.Equal(keeps, animator.GetBool("isSitting"));
            // Inputs given while hidden must count on return: 3 is above the 2 that running asks
            // for, whichever state came before.
            animator.SetFloat("pace", 3);
            animator.SetBool("isSitting", false);
            dancer.SetActive(true);
            player.Frames(1);

            Assert.Equal("running", animator.CurrentState);
        }
    }

    private static PictureLibrary Pictures => GameContent.Pictures;

    private static void Do(Animator animator, string input)
    {
        // "pace=2.1" sets a number, "!bow" plays a state, "-isTouching" clears a flag and a bare
        // name sets one.
        switch (input.Split('='))
        {
            case [var name, var value]:
                animator.SetFloat(name, float.Parse(value));
                break;
            case [['!', .. var state]]:
                animator.Play(state);
                break;
            case [['-', .. var flag]]:
                animator.SetBool(flag, false);
                break;
            default:
                animator.SetBool(input, true);
                break;
        }
    }

    private bool IsShown(Picture picture)
    {
        // A picture counts as shown if a drawn vertex uses exactly its corner on the page.
        var onPage = picture.ToPagePoint(picture.Bounds.Min);
        return player.Picture.Vertices.Any(vertex => vertex.TexCoord == onPage);
    }

    private SceneObject NewDancer()
    {
        var content = SmallContent.Read(new() { ["motion/Dancer.yaml"] = Dancer });
        var dancer = new SceneObject("dancer");
        var arm = Below(dancer, "arm");
        arm.LocalPosition = new(100, 0, 0);
        Below(arm, "hand");
        Below(dancer, "mouthSprite").Add<Sprite>().picture = Pictures.Find("face/Mouth_001");
        dancer.Add(new Animator { motion = content.Motions.Find("Dancer")! });
        // A mistake in the Dancer text would be listed here, rather than surface as a puzzling
        // state later.
        Assert.Equal("", content.Problems.ToString());
        player.Stage.Add(dancer);
        player.Frames(1);
        return dancer;
    }

    private static SceneObject Below(SceneObject parent, string name)
    {
        var child = new SceneObject(name);
        // The child's zero placement counts from the parent. Otherwise the hand would stay at the
        // world's origin, 100 away from the arm.
        child.SetParent(parent, keepWorldPlacement: false);
        return child;
    }
}
