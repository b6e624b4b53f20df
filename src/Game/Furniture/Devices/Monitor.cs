using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Like a radio, but with a picture for each channel.</summary>
public sealed class Monitor : PlayingFurniture
{
    public sealed class Screen : Channel
    {
        /// <summary>What is shown while the channel plays.</summary>
        public SceneObject? sprite;
    }

    [Required] public List<Screen> screens = [];
    public int starterScreen;

    protected override IReadOnlyList<Channel> Channels => screens;
    protected override int StarterChannel => starterScreen;

    protected override void Show(Channel? channel)
    {
        screens.ForEach(screen => screen.sprite?.SetActive(false));
        (channel as Screen)?.sprite?.SetActive(true);
    }
}
