/*
 * Plays one animation state of a template and pastes the picture of every third frame into a
 * single draw list, which is rendered once at the end. Save first makes sure that template and
 * state exist, and otherwise prints a message and returns 1; Add does the pasting.
 */
using System.Numerics;
using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

/// <summary>Shows a movement in a single picture: many frames side by side.</summary>
internal static class Film
{
    private const int Columns = 10;
    private const int Rows = 2;
    private const int FramesBetween = 3;

    public static int Save(string name, string state, string file)
    {
        if (GameTemplates.All.Find(name) is not { } template)
        {
            Console.Error.WriteLine($"There is no template {name}.");
            return 1;
        }
        var player = new Player(GameStage.Open());
        var actor = player.Stage.Copy(template, null, Vector3.Zero, 0);
        actor.Get<DraggableObject>()?.FixedMode(); // there is no floor, so it would fall
        player.Frames(1); // lets a new character enter its idle state first
        var animators = new List<Animator>();
        actor.GetAllInChildren(animators);
        // Pools the states of the animators in the actor, so it is enough that one of them has the
        // state.
        string[] states = [.. animators.SelectMany(animator => animator.motion.States).Distinct()];
        if (!states.Contains(state))
        {
            Console.Error.WriteLine($"{name} has no state {state}, only {string.Join(", ", states)}.");
            return 1;
        }
        animators.ForEach(animator => animator.Play(state));
        var film = new DrawList();
        // Pictures are moved into their cells but not shrunk, so whatever is larger than a cell
        // overlaps its neighbours.
        var cell = Camera.ViewSize / new Vector2(Columns, Rows);
        for (int i = 0; i < Columns * Rows; i++)
        {
            player.Frames(FramesBetween);
            // Rows count downwards but y points up, hence the flip: frame 0 lands at (-0.45, 0.25)
            // of the view size, frame 19 at (0.45, -0.25).
            var at = (new Vector2(i % Columns + 0.5f, i / Columns + 0.5f) * cell - Camera.ViewSize / 2) * new Vector2(1, -1);
            Add(player.Picture, at, film);
        }
        SoftwareRenderer.Save(film, file);
        return 0;
    }

    private static void Add(DrawList picture, Vector2 at, DrawList film)
    {
        foreach (var run in picture.Runs)
        {
            for (int quad = run.FirstQuad; quad < run.FirstQuad + run.Quads; quad++)
            {
                var corners = film.AddQuad(run.Page);
                // Each quad has four vertices in a row. They are copied before they are moved, so
                // the source picture stays as it is.
                picture.Vertices.AsSpan(quad * 4, 4).CopyTo(corners);
                foreach (ref var corner in corners)
                {
                    corner.Position += new Vector3(at, 0);
                }
            }
        }
    }
}
